namespace Larkon.Client;

/// <summary>The side of its target on which an arrow stands.</summary>
public enum ArrowBtnPos { ABP_East, ABP_West, ABP_South, ABP_North, ABP_Non }
