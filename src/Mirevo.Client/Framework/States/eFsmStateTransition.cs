namespace Mirevo.Client.Framework;

/// <summary>How far a state's enter or leave animation has come.</summary>
public enum eFsmStateTransition
{
    WaitTransition = 0,
    EnterInTransition = 1,
    LeaveInTransition = 2,
    Accomplish = 3,
}
