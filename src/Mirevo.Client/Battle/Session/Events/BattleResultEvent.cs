namespace Mirevo.Client.Battle;

/// <summary>The fight of a player is decided.</summary>
public struct BattleResultEvent
{
    public int Round;
    public PlayerPresentation PlayerPresenter;
}
