namespace Mirevo.Client.Battle;

/// <summary>What a mode hides.</summary>
public class BattleModelUIConfig
{
    public bool IsCloseReadBookButton;
}
