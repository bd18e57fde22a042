/*
 * Turns the player's agreement to a dialog into a call on CSGameConnector; as no method here takes
 * a DialogAnswer, BindAnswer skips them all on cancel.
 */
namespace Larkon.Client;

/// <summary>The choice of a country, and what else a lord decides in one question.</summary>
static class CountryAnswers
{
    /// <summary>
    /// Read when the answer is handled, not stored with the question as DialogAnswer.About is.
    /// </summary>
    static long Chosen => MsgSystem.Instance.LastMSGKeyValue;

    [DialogAnswer("NSYS_CHOOSE_COUNTRY_RANDOM")]
    [DialogAnswer("NSYS_CHOOSE_COUNTRY_CONFIRM")]
    static void ChooseCountry() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_SELECT_NATION_PAR1, Chosen);

    [DialogAnswer("NSYS_CHOOSE_COUNTRY_USINGGOLD")]
    static void BuyCountry() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_FORCE_SELECT_NATION_PAR1, Chosen);

    [DialogAnswer("NSYS_INIT_STIPENDSKILL")]
    static void ForgetStipends() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_INIT_STIPEND_PAR0);

    [DialogAnswer("NSYS_GETRIGHT_GAINLEVELQUEST")]
    static void OpenAchievements() => CSGameConnector.Instance.ReqAchievePageUnlock();
}
