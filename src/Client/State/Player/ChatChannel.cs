namespace Larkon.Client;

/// <summary>Whom a line of the chat is for.</summary>
public enum ChatChannel { WORLD, AREA, DUNGEON, GUILD, NATION, WHISPER, GM, DEFAULT }
