namespace Larkon.Client;

/// <summary>The operators by precedence, from low to high. No two are equal.</summary>
enum RPNOperator : byte
{
    Or, And, Equal, NotEqual, Less, LessOrEqual, Greater, GreaterOrEqual, Plus, Minus, Multiply, Divide, Modulo, Open, Close,
}

/// <summary>The two stacks of a calculation. An operator is applied when one with lower precedence follows.</summary>
ref struct RPNMachine(Span<RPNValue> operands, Span<RPNOperator> operators)
{
    readonly Span<RPNValue> operands = operands;
    readonly Span<RPNOperator> operators = operators;
    int operandCount;
    int operatorCount;

    public void Take(RPNValue operand) => operands[operandCount++] = operand;

    /// <returns>False if the expression is invalid.</returns>
    public bool Take(RPNOperator sign)
    {
        if (sign == RPNOperator.Close)
            return ApplyFrom(RPNOperator.Or) && operatorCount-- > 0;
        if (sign != RPNOperator.Open && !ApplyFrom(sign))
            return false;
        operators[operatorCount++] = sign;
        return true;
    }

    /// <summary>Returns the last value. Values below it on the stack are ignored.</summary>
    public bool Finish(out RPNValue result)
    {
        var isWhole = ApplyFrom(RPNOperator.Or) && operatorCount == 0 && operandCount > 0;
        result = isWhole ? operands[operandCount - 1] : default;
        return isWhole;
    }

    /// <summary>Applies the waiting operators with at least this precedence, back to the last open bracket.</summary>
    bool ApplyFrom(RPNOperator weakest)
    {
        while (operatorCount > 0 && operators[operatorCount - 1] is var sign && sign != RPNOperator.Open && sign >= weakest)
        {
            operatorCount--;
            if (operandCount < 2 || Apply(sign, operands[operandCount - 2], operands[operandCount - 1]) is not { } value)
                return false;
            operands[--operandCount - 1] = value;
        }
        return true;
    }

    static RPNValue? Apply(RPNOperator sign, RPNValue left, RPNValue right)
    {
        var isLogic = sign <= RPNOperator.And;
        // If the left side decides the result, the right side may be anything.
        if (isLogic && left.IsTruth && left.Number != 0 == (sign == RPNOperator.Or))
            return left;
        if (left.IsTruth != isLogic || right.IsTruth != isLogic)
            return null;
        var (a, b) = (left.Number, right.Number);
        return sign switch
        {
            RPNOperator.Or => (a | b) != 0,
            RPNOperator.And => (a & b) != 0,
            RPNOperator.Equal => a == b,
            RPNOperator.NotEqual => a != b,
            RPNOperator.Less => a < b,
            RPNOperator.LessOrEqual => a <= b,
            RPNOperator.Greater => a > b,
            RPNOperator.GreaterOrEqual => a >= b,
            RPNOperator.Plus => unchecked(a + b),
            RPNOperator.Minus => unchecked(a - b),
            RPNOperator.Multiply => unchecked(a * b),
            RPNOperator.Divide => b is 0 ? 0 : b is -1 ? unchecked(-a) : a / b,
            RPNOperator.Modulo => b is 0 ? a : b is -1 ? 0 : a % b,
            _ => null,
        };
    }
}
