namespace Larkon.Client;

/// <summary>Tells <see cref="CSCameraManager"/> the cameras of its scene, as long as the scene exists.</summary>
public sealed class MainCameraController : Behaviour
{
    protected override void OnCreated() => CSCameraManager.Instance.SetCamera();

    protected override void OnDestroyed() => CSCameraManager.Instance.Release();
}
