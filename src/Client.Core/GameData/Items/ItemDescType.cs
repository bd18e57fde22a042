namespace Larkon.Client;

/// <summary>
/// The parts of a text about an item. The prefix tells what the id stands for: a
/// kind of item (ID), a single item (EID) or an offer at the trading post (TRADE).
/// </summary>
[Flags]
public enum ItemDescType
{
    DEFAULT = 0,
    ID_VALUEFIRST = 1,
    ID_VALUESECOND = 2,
    ID_VALUE = 3,
    ID_DESC = 4,
    ID_ALL = 7,
    EID_VALUEFIRST = 8,
    EID_VALUESECOND = 16,
    EID_VALUE = 24,
    EID_PLUSFIRST = 32,
    EID_PLUSSECOND = 64,
    EID_PLUSVALUE = 96,
    EID_DESC = 128,
    EID_ALL = 248,
    TRADE_VALUEFIRST = 256,
    TRADE_VALUESECOND = 512,
    TRADE_VALUE = 768,
    TRADE_PLUSFIRST = 1024,
    TRADE_PLUSSECOND = 2048,
    TRADE_PLUSVALUE = 3072,
    TRADE_DESC = 4096,
    TRADE_ALL = 7936,
}
