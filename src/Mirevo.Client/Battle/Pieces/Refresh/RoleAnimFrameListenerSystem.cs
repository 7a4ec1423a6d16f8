namespace Mirevo.Client.Battle;

public sealed class RoleAnimFrameListenerSystem : EntitySystem
{
    Query _listeners = null!;

    protected override void OnCreate() => _listeners = Find().With<RoleAnimFrameListener>().Build();

    protected override void OnUpdate()
    {
        if (AudioManager.Instance is not { } audio)
            return;
        foreach (var chunk in _listeners)
            foreach (var listener in chunk.Objects<RoleAnimFrameListener>())
                if (listener is { IsDestroyed: false, totalCmds.Count: > 0 })
                    listener.ExecuteCommand(audio);
    }
}
