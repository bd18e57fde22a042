namespace Larkon.Client;

/// <summary>On which side of its target an arrow stands.</summary>
public enum ArrowBtnPos { ABP_East, ABP_West, ABP_South, ABP_North, ABP_Non }
