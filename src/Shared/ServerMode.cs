namespace Larkon.Shared;

/// <summary>The rules that a game server plays by. Each has data tables of its own.</summary>
public enum ServerMode { NORMAL, COMBAT, FREEDOM, COMBAT_JP, SPEED, DEFAULT }
