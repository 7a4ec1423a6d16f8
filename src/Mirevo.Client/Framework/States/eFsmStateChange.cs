namespace Mirevo.Client.Framework;

/// <summary>Phases of a transition of the <see cref="StackFsm"/>.</summary>
public enum eFsmStateChange
{
    BeginChange = 0,
    OldLeave = 1,
    NewEnter = 2,
}
