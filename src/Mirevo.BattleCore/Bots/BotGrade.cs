namespace Mirevo.BattleCore;

public enum BotGrade
{
    /// <summary>Ignores synergies, skips a third of its turns and never refreshes.</summary>
    Gentle,
    Normal,
}
