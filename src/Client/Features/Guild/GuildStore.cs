/*
 * Accepts two guild calls and does nothing in response.
 */
using Larkon.Client;

namespace ZPGUIManager;

public sealed partial class GUIManager
{
    void OpenGuildStore() { }
    void ReplyLatter(long account, bool isGuildWide) { }
}
