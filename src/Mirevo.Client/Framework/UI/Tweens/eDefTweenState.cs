namespace Mirevo.Client.Framework;

/// <summary>What makes a group of tweens play.</summary>
public enum eDefTweenState
{
    OnStart,
    OnEnable,
    MouseHover,
    MousePressed,
    MouseExit,
    MouseUp,
    /// <summary>Code, by a name.</summary>
    UserDefine,
    OnWake,
    /// <summary>On waking, then each time it appears.</summary>
    OnWakeEnable,
    /// <summary>On the start, then each time it appears again.</summary>
    OnStartEnable,
}
