namespace Mirevo.Client.Framework;

/// <summary>Progress of a state's enter or leave animation.</summary>
public enum eFsmStateTransition
{
    WaitTransition = 0,
    EnterInTransition = 1,
    LeaveInTransition = 2,
    Accomplish = 3,
}
