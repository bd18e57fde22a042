namespace Larkon.Client;

/// <summary>What a scene does while it is shown.</summary>
public abstract class CSSceneBase : Component;

/// <summary>Stands between two game servers, while the player's data of the new one comes in.</summary>
public sealed class CSSceneTemp : CSSceneBase;
