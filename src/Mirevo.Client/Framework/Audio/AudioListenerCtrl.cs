namespace Mirevo.Client.Framework;

/// <summary>Put it on the object from whose place the game is heard.</summary>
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
