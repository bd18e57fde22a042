using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Larkon.Shared;

/// <summary>Finds the tabs and line ends of a text. Most cells are only one or two characters long, so sixteen characters are compared at once.</summary>
static class Separators
{
    /// <summary>The positions of all separators, followed by the length of the text.</summary>
    public static int[] Of(ReadOnlySpan<char> text)
    {
        var places = GC.AllocateUninitializedArray<int>(text.Count('\t') + text.Count('\r') + text.Count('\n') + 1);
        var count = 0;
        var blocks = MemoryMarshal.Cast<char, Vector256<ushort>>(text);
        for (var block = 0; block < blocks.Length; block++)
        {
            var found = Vector256.Equals(blocks[block], Vector256.Create<ushort>('\t'))
                | Vector256.Equals(blocks[block], Vector256.Create<ushort>('\n'))
                | Vector256.Equals(blocks[block], Vector256.Create<ushort>('\r'));
            for (var bits = found.ExtractMostSignificantBits(); bits != 0; bits &= bits - 1)
                places[count++] = block * Vector256<ushort>.Count + BitOperations.TrailingZeroCount(bits);
        }
        for (var rest = blocks.Length * Vector256<ushort>.Count; rest < text.Length; rest++)
        {
            if (text[rest] is '\t' or '\n' or '\r')
                places[count++] = rest;
        }
        places[count] = text.Length;
        return places;
    }
}
