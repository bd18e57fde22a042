namespace Larkon.Client;

/// <summary>Who receives a chat message.</summary>
public enum ChatChannel { WORLD, AREA, DUNGEON, GUILD, NATION, WHISPER, GM, DEFAULT }
