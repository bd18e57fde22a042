using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Larkon.Engine;

/// <summary>
/// Reads the game's own font, Inter. It is the single resource of an assembly, whose code is not used.
/// Format: the length of the list, its version and count; name, offset and size of each file; the files.
/// </summary>
static class OwnLetters
{
    public static FontFace Read(string name)
    {
        using var assembly = new PEReader(typeof(OwnLetters).Assembly.GetManifestResourceStream("Inter")!);
        var metadata = assembly.GetMetadataReader();
        var resource = metadata.GetManifestResource(metadata.ManifestResources.Single());
        var packed = assembly.GetSectionData(assembly.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress).GetReader();
        packed.Offset = (int)resource.Offset + sizeof(int);
        var files = packed.ReadInt32() + packed.Offset;
        _ = packed.ReadInt32();
        for (var left = packed.ReadInt32(); left > 0; left--)
        {
            var file = packed.ReadUTF8(packed.ReadByte());
            var (place, size) = (packed.ReadInt32(), packed.ReadInt32());
            if (!file.EndsWith($"/{name}.ttf", StringComparison.Ordinal))
                continue;
            packed.Offset = files + place;
            return FontFace.Read(name, packed.ReadBytes(size));
        }
        throw new InvalidDataException($"The letters that come with the game lack {name}.");
    }
}
