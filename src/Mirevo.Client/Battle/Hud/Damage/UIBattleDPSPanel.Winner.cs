namespace Mirevo.Client.Battle;

public partial class UIBattleDPSPanel
{
    /// <summary>After a defeat: leads to what the opponent's pieces have done, and back.</summary>
    public Button Button_Winner;
    public Text Text_Winner;

    ChessPlayerBridge? _winner;
    bool _isWinnerShown;

    ChessPlayerBridge? Shown => _isWinnerShown ? _winner : Player;

    /// <param name="winner">Who has beaten the player being watched; null for nobody, or for creeps.</param>
    public void OfferWinner(ChessPlayerBridge? winner)
    {
        (_winner, _isWinnerShown) = (winner is { CacheData.ChessmanStatDict.Count: > 0 } ? winner : null, false);
        FreshWinner();
    }

    void OnClickWinner()
    {
        AudioManager.PlayEffect("Sound/UI:commontab");
        _isWinnerShown = !_isWinnerShown;
        FreshWinner();
        if (Shown is { } player)
            OnFreshBattleDPS(player);
    }

    void FreshWinner()
    {
        Button_Winner.Node.SetActive(_winner is not null);
        Text_Winner.Content = Localization.GetText(_isWinnerShown ? "BattleHud_OwnDamage" : "BattleHud_WinnersDamage");
    }
}
