namespace Larkon.Client;

/// <summary>Returns numbers in random order. Each comes once before any is repeated.</summary>
sealed class ShuffledNumbers(int first, int count)
{
    readonly int[] numbers = [.. Enumerable.Range(first, count)];
    int next;

    public int Next()
    {
        if (next == 0)
            Game.Current.Random.Shuffle(numbers);
        var number = numbers[next];
        next = (next + 1) % numbers.Length;
        return number;
    }
}
