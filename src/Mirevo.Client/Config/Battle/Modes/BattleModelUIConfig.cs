namespace Mirevo.Client.Config;

/// <summary>What a mode hides.</summary>
public class BattleModelUIConfig
{
    public bool IsCloseReadBookButton;
}
