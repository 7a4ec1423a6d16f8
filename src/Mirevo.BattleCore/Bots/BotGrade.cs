namespace Mirevo.BattleCore;

/// <summary>How well the computer plays a seat.</summary>
public enum BotGrade
{
    /// <summary>Ignores synergies, overlooks most offers and leaves items where they are.</summary>
    Gentle,

    /// <summary>Knows the game, but overlooks most offers, too.</summary>
    Modest,
    Normal,

    /// <summary>Tries its line-up against this round's opponent before it decides.</summary>
    Strong,
}
