namespace Mirevo.Client.Battle;

/// <summary>Which awards belong to a result.</summary>
public enum EnumCampShowType
{
    Common = 0,
    TournamentAward = 1,
    TournamentNoAward = 2,
}
