/*
 * Plays, once per update, the sounds that animation events have queued.
 */
namespace Mirevo.Client.Battle;

public sealed class RoleAnimFrameListenerSystem : EntitySystem
{
    protected override void OnUpdate() => RoleAnimFrameListener.ExecuteAll();
}
