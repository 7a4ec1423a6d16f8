namespace Mirevo.BattleCore;

/// <summary>How well the computer plays a seat.</summary>
public enum BotGrade
{
    /// <summary>Ignores synergies, overlooks most offers and leaves items where they are.</summary>
    Gentle,

    /// <summary>Knows the game, but overlooks offers, too: as many as suits its opponent.</summary>
    Modest,
    Normal,

    /// <summary>Tries its line-up against this round's opponent before it decides.</summary>
    Strong,
}
