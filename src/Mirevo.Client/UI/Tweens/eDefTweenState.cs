namespace Mirevo.Client.UI;

/// <summary>When a group of tweens is played.</summary>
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
    /// <summary>When it is created, then each time it appears.</summary>
    OnWakeEnable,
    /// <summary>At the start, then each time it appears again.</summary>
    OnStartEnable,
}
