namespace Mirevo.Client.Battle;

/// <summary>What became of a player's wish.</summary>
public enum CommandExecResult
{
    Success,
    Fail,
    Timeout,
    ResInValid,
    TimeInvalid,
    SelfInvalid,
    TargetInvalid,
    OverLimit,
}
