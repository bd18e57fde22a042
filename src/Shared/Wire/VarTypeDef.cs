namespace Larkon.Shared;

/// <summary>Fixed vars outside of records: the data of the login, and the parameters of commands.</summary>
public static class VarTypeDef
{
    public const int VTD_LOGINID = 5;
    public const int VTD_LOGINPASSWD = 6;
    public const int VTD_AID = 8;
    public const int VTD_AuthCode = 9;
    public const int VTD_LOCALVAR_1 = 17;
    public const int VTD_LOCALVAR_2 = 18;
    public const int VTD_LOCALVAR_16 = 32;
    public const int VTD_UserType_LoginStage = 36;
    public const int VTD_PUBID = 37;
}
