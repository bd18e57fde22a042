namespace Larkon.Client;

/// <summary>What is done to letters so that they stand out.</summary>
public enum TextEffect { Normal, Border, Shadow, Fancy, UnderLine, Strikethrough }
