namespace Mirevo.Client.Assets;

/// <summary>Makes its node the position of the listener.</summary>
public class AudioListenerCtrl : Component
{
    protected override void HookUpdate()
    {
        if (!AudioManager.HasInstance || AudioManager.Instance.AudioListenerNode is not { IsDestroyed: false } ear)
            return;
        ear.Position = Node.Position;
        ear.Rotation = Node.Rotation;
    }
}
