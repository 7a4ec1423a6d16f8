namespace Mirevo.Client.Config;

/// <summary>Who plays against whom.</summary>
public enum BattleMode
{
    None,
    /// <summary>Everyone for themselves.</summary>
    Mirevo,
    /// <summary>Pairs.</summary>
    MirevoTeam,
    Max,
}
