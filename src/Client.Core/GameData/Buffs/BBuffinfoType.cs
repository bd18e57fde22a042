namespace Larkon.Client;

/// <summary>The icons for the effects of buffs in battle.</summary>
public enum BBuffinfoType { _PER_PATK = 1, _PER_TATK, _PER_PDEF, _PER_TDEF, _SPD, _HIT, _CRI, _PDMG_COR, _TDMG_COR, _TACTICS, _SPECIAL, DEFAULT }
