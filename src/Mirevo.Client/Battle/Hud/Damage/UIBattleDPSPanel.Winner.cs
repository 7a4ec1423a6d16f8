namespace Mirevo.Client.Battle;

public partial class UIBattleDPSPanel
{
    /// <summary>After a defeat: leads to what the opponent's pieces have done, and back.</summary>
    public Button Button_Winner;
    public Text Text_Winner;

    bool _isWinnerShown;

    /// <param name="isBeaten">The player being watched has lost to another one.</param>
    public void OfferWinner(bool isBeaten)
    {
        Button_Winner.Node.SetActive(isBeaten && Player?.CacheData.SufferedStatDict.Count > 0);
        ShowWinner(false);
    }

    void OnClickWinner()
    {
        AudioManager.PlayEffect("Sound/UI:commontab");
        ShowWinner(!_isWinnerShown);
        if (Player is { } player)
            OnFreshBattleDPS(player);
    }

    void ShowWinner(bool isShown)
    {
        _isWinnerShown = isShown;
        Text_Winner.Content = Localization.GetText(isShown ? "BattleHud_OwnDamage" : "BattleHud_WinnersDamage");
    }
}
