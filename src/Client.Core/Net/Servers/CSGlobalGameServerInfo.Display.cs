namespace Larkon.Client;

/// <summary>The texts and pictures for a group in the list of servers. They are those of its first server.</summary>
public sealed partial class CSGlobalGameServerInfo
{
    static readonly char[] Parentheses = ['(', ')'];

    /// <summary>The part of the server's name in parentheses, or the whole name if there are none.</summary>
    public string GetString_ServerGroupName(long group)
    {
        var name = FindServerData_First(group)?.ServerName ?? "";
        return name.Split(Parentheses) is [_, var inner, ..] ? inner : name;
    }

    /// <summary>The server's name without that of its group.</summary>
    public string GetString_ServerName(long serverID) => CSUtilManager.RemoveInternalSTR(FindServerData(serverID)?.ServerName ?? "", "(", ")").TrimEnd();

    /// <summary>The purpose of the servers in a group. Type 3 has no text, so the name of its first server is used.</summary>
    public string GetString_ServerType(long type) => type switch
    {
        0 => StringManager.Instance.GetString_KR(3901094),
        1 => StringManager.Instance.GetString_KR(3901095),
        2 => StringManager.Instance.GetString_KR(3901064),
        3 => FindServerData_First(type)?.ServerName,
        4 => StringManager.Instance.GetString_KR(3901096),
        _ => null,
    } ?? $"{type}";

    /// <summary>The picture for the state of a group, and the id of the text on it.</summary>
    public string GetPath_FlagIcon_State(long group, out long stringID)
    {
        (var path, stringID) = FindServerData_First(group)?.ServerFlag switch
        {
            GameServerData.New => ("server_Box_New", 3901093),
            GameServerData.Crowded => ("server_Box_Hot", 3900738),
            GameServerData.OnlyForGM => ("server_Box_Wait", 3901092),
            _ => ("Empty_Box_Small", 0),
        };
        return $"StartView/Image/{path}";
    }

    public string? GetPath_FlagIcon_Trade(long group) => FindServerData_First(group)?.tradeType switch
    {
        0 or 2 or 4 => "StartView/Image/Box_Img_02",
        1 => GlobalConfig.Instance.IsTessel ? "StartView/Image/Box_Img_05" : "StartView/Image/Box_Img_04",
        3 => "StartView/Image/Box_Img_03",
        _ => null,
    };

    public string? GetPath_FlagIcon_Commander(long group) => FindServerData_First(group)?.tradeType switch
    {
        0 or 1 => "StartView/Image/Box_Img_08",
        >= 2 and <= 4 => "StartView/Image/Box_Img_06",
        _ => null,
    };

    /// <summary>The name of the leading country; empty if none leads.</summary>
    public string? GetLeadingCountry(long group) => FindServerData_First(group)?.leadingCountryID switch
    {
        null or 0 => "",
        >= 1 and <= 3 and var country => StringManager.Instance.GetString_KR(3900369 + country),
        var other => $"{other}",
    };

    public string? GetLeadingCountryFlag(long group) => FindServerData_First(group)?.leadingCountryID switch
    {
        null or 0 => null,
        1 => "CompulsoryImg/Icon/flag_wei",
        2 => "CompulsoryImg/Icon/flag_chok",
        3 => "CompulsoryImg/Icon/flag_wu",
        var other => $"{other}",
    };
}
