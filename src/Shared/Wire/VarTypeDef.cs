namespace Larkon.Shared;

/// <summary>The fixed slots of the received-value store: what the servers tell at login, and the parameters of commands.</summary>
public static class VarTypeDef
{
    public const int VTD_CHARACTER_HP = 0;
    public const int VTD_CHARACTER_NATIONID = 1;
    public const int VTD_INTEGER_END = 2;
    public const int VTD_CHARACTER_NAME = 3;
    public const int VTD_NATION_NAME = 4;
    public const int VTD_LOGINID = 5;
    public const int VTD_LOGINPASSWD = 6;
    public const int VTD_GAMESERVERID = 7;
    public const int VTD_AID = 8;
    public const int VTD_AuthCode = 9;
    public const int VTD_CHECKIDOK = 10;
    public const int VTD_GAMESERVERIP = 11;
    public const int VTD_GAMESERVERPORT = 12;
    public const int VTD_CHATTINGSERVERIP = 13;
    public const int VTD_CHATTINGSERVERPORT = 14;
    public const int VTD_WHISPERNICKNAME = 15;
    public const int VTD_WHISPERAID = 16;
    public const int VTD_LOCALVAR_1 = 17;
    public const int VTD_LOCALVAR_2 = 18;
    public const int VTD_LOCALVAR_3 = 19;
    public const int VTD_LOCALVAR_4 = 20;
    public const int VTD_LOCALVAR_5 = 21;
    public const int VTD_LOCALVAR_6 = 22;
    public const int VTD_LOCALVAR_7 = 23;
    public const int VTD_LOCALVAR_8 = 24;
    public const int VTD_LOCALVAR_9 = 25;
    public const int VTD_LOCALVAR_10 = 26;
    public const int VTD_LOCALVAR_11 = 27;
    public const int VTD_LOCALVAR_12 = 28;
    public const int VTD_LOCALVAR_13 = 29;
    public const int VTD_LOCALVAR_14 = 30;
    public const int VTD_LOCALVAR_15 = 31;
    public const int VTD_LOCALVAR_16 = 32;
    public const int VTD_CURUSERCOUNT = 33;
    public const int VTD_LOGININFO_START = 34;
    public const int VTD_MASTER_LOGIN_RESULT = 35;
    public const int VTD_UserType_LoginStage = 36;
    public const int VTD_PUBID = 37;
}
