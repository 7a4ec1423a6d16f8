namespace Mirevo.BattleCore;

public enum BotGrade
{
    /// <summary>Ignores synergies, shops in one round of three and never refreshes.</summary>
    Gentle,
    Normal,

    /// <summary>Tries its line-up against this round's opponent before it decides.</summary>
    Strong,
}
