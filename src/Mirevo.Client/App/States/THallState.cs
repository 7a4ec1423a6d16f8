namespace Mirevo.Client.App;

/// <summary>A screen of the lobby. Opens its window on entering and closes it on leaving.</summary>
[HallStateAttribute] // [HallState] would mean the class of that name
public abstract class THallState<T> : SingletonFsmState<T> where T : THallState<T>, new()
{
    /// <summary>Leads the player to this screen.</summary>
    /// <param name="arg">For its window.</param>
    public static void Enter(object? arg = null) => Instance?.ParentFsm?.EnterState(Name, arg);

    /// <summary>What its window has turned to, for when the player comes back.</summary>
    public static void Remember(object? arg) => (Instance?.ParentFsm as StackFsm)?.UpdateStateParam(Name, arg);

    /// <summary>To the screen before. Does nothing outside the lobby.</summary>
    public static void GoBack()
    {
        if (OnlineState.InLobby)
            (Instance?.ParentFsm as StackFsm)?.GoBack();
    }

    /// <summary>To the lobby's main screen.</summary>
    public static void ReturnToLobby() => (Instance?.ParentFsm as StackFsm)?.GoBackToDefault();

    public virtual void PreLoadRes() { }

    public virtual void DestroyRes() { }
}
