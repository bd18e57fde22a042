using System.Numerics;

namespace Larkon.Client;

/// <summary>The labels at the houses of guilds: the owner, and the points that can be won there.</summary>
public sealed partial class CWorldMapViewController
{
    const float LetterOnFlag = 9 * CSCameraManager.WorldUnit;
    const float PointsSize = 12 * CSCameraManager.WorldUnit;
    const float SignSize = 18;

    static readonly Color PointsColour = new(84, 212, 255);
    static readonly Color OwnGuildColour = new(130, 255, 140);
    static readonly Color OtherGuildColour = new(255, 130, 130);
    static readonly Vector3 BesideHouse = new(-19, 12, -0.01f);

    /// <summary>In the upper corner of the flag, beside the emblem.</summary>
    static readonly Vector3 MarkOnFlag = BesideHouse * new Vector3(1, 1, 3) + new Vector3(-0.355f, 0.265f, 0) * FaceSize * CSCameraManager.WorldUnit;

    static readonly Vector3 BelowFlag = new(-23, 3.4f, -0.03f);

    /// <summary>Writes a player's guild below his name, unless he has only applied. That is only known for the player's own guild.</summary>
    public static void MakeCityObjectGuildName(CSObjectSprite castle, long owner)
    {
        var guilds = GuildManager.Instance;
        if (!GuildManager.IsGuildJoining(guilds.GetDutyID(owner)))
            MakeGuildName(castle, guilds.GetGuildID(owner));
    }

    static void MakeGuildName(CSObjectSprite building, long guildID)
    {
        if (GuildManager.Instance.NameOf(guildID) is { Length: > 0 } name)
            MakeObjectName(building, $"[{name}]", colour: guildID == GuildManager.Instance.GetMyGuildID() ? OwnGuildColour : OtherGuildColour, line: 1);
    }

    /// <summary>Shows below a house the leader and the name of the guild, and beside it the flag and the number of flag points.</summary>
    public static void MakeGuildAreaObjectName(CSObjectSprite house, long guildID, Color colour)
    {
        if (GuildManager.Instance.FindGuild(guildID) is not { } guild)
            return;
        MakeObjectName(house, CSUsersInfo.Instance.GetPlayerName(guild.MasterAID) ?? "", colour: colour);
        MakeGuildName(house, guildID);
        if (CSVDataParser.Instance.GetCSVData("GuildFlag", "GFG_IMG_PATH", guild.GetVarValue(ENUMLIST._FIN_GLD_FLAG_ID)) is { Length: > 1 } flag)
        {
            HangInRim(house, "Img/" + flag, BesideHouse);
            Write(guild.FlagName, LetterOnFlag, MarkOnFlag, Color.White);
        }
        if (guild.GetFlagwarPoint() is > 0 and var points)
        {
            Hang(house, "Img/CompulsoryImg/UI/guildsoul_01", SignSize, BelowFlag);
            Write($"{points}", PointsSize, BelowFlag + new Vector3(7, 0, 0), PointsColour);
        }

        void Write(string text, float size, Vector3 place, Color colour) => new SceneObject("Text", house.Owner) { LocalPosition = place }
            .Add(new Caption { Text = text, Size = size, Bold = true, Color = colour });
    }
}
