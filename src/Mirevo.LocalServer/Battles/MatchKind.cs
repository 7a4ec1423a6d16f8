namespace Mirevo.LocalServer.Battles;

/// <summary>What is played.</summary>
/// <param name="SubMode">In a custom room: the mode whose rules it takes, or 1000 times a melee rule.</param>
/// <param name="WeekRule">In the melee: the rule of the week.</param>
/// <param name="Map">A player's map, whose variant the next one is; 0 for none.</param>
/// <param name="Cup">The cup to which the match belongs, and its game there; 0 for none.</param>
sealed record MatchKind(PVPMODE Mode, uint SubMode = 0, uint WeekRule = 0, int Map = 0, int Variant = 0, ulong Cup = 0, ulong CupGame = 0)
{
    public const uint ByMeleeRule = 1000;

    public static MatchKind Of(MatchOpening opening) =>
        new(opening.Mode, opening.SubMode, opening.WeekRule, opening.Map, opening.Variant, opening.Cup, opening.CupGame);

    /// <summary>The mode whose rules hold.</summary>
    public PVPMODE Applied => Mode != PVPMODE.Custom ? Mode : SubMode < ByMeleeRule ? (PVPMODE)SubMode : PVPMODE.Melee;

    /// <summary>Leaves no trace with the player.</summary>
    public bool IsTutorial => Mode == PVPMODE.NewPlayerGuide;

    /// <summary>0 when it is no melee.</summary>
    public uint MeleeRule => Mode == PVPMODE.Custom ? SubMode / ByMeleeRule : WeekRule;
}
