namespace Larkon.Client;

/// <summary>Effects that make letters stand out.</summary>
public enum TextEffect { Normal, Border, Shadow, Fancy, UnderLine, Strikethrough }
