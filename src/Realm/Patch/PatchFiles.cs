using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text.RegularExpressions;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The files that clients load before the login. Each edition asks for its own folder, but only the file name counts.</summary>
sealed partial class PatchFiles(RealmOptions options, GameTables tables)
{
    /// <summary>
    /// A bundle for each mode. That of the realm's mode has all tables as the realm has read them, because those of the client and the files may differ.
    /// The others are empty.
    /// </summary>
    readonly Lazy<Dictionary<string, byte[]>> bundles = new(() => ServerModes.WithTables.Select(ServerModes.TablesName)
        .ToDictionary(name => name, name => TextBundle.Pack(name == options.Mode.TablesName() ? tables : new())));

    readonly Notices notices = new(options.Content);

    /// <summary>A number that changes with the tables. It is worked out once, as all clients ask for it.</summary>
    int BundleVersion => field > 0 ? field : field = BinaryPrimitives.ReadInt32LittleEndian(
        SHA256.HashData([.. ServerModes.WithTables.SelectMany(mode => bundles.Value[mode.TablesName()])])) & int.MaxValue;

    public byte[]? Find(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        if (BundleName().Match(name) is { Success: true } bundle)
            return bundles.Value.GetValueOrDefault(bundle.Groups[1].Value);
        return name switch
        {
            "AppVersion.txt" or "GoogleAppVersion.txt" or "TStoreAppVersion.txt" or "NStoreAppVersion.txt" =>
                (options.Version with { TextDataBundleVersion = BundleVersion }).Write(),
            "VersionNum.xml" => "<Bundles />"u8.ToArray(),
            "KXNotice.txt" => notices.All(),
            "KXHelp.txt" => notices.Help(),
            _ => null,
        };
    }

    [GeneratedRegex(@"^TextBundle_(\w+)_\d+\.vantor3d$")]
    private static partial Regex BundleName();
}
