namespace Larkon.Client;

/// <summary>Makes the cameras of a scene known as long as the scene is there.</summary>
public sealed class MainCameraController : Behaviour
{
    protected override void OnCreated() => CSCameraManager.Instance.SetCamera();

    protected override void OnDestroyed() => CSCameraManager.Instance.Release();
}
