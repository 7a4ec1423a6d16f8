namespace Mirevo.Client.Lobby;

/// <summary>Opens the battle pass, and shows how far the player is with it.</summary>
public class CityPassportBtn : CityCenterButton
{
    [Authored] Text _textBattleLv, _textStars;
    [Authored] Image _fill;

    /// <summary>Points out a pass that the player hasn't opened yet.</summary>
    [Authored] Node _tips;

    static string TipKey => $"ShowPopupPassportTip_{BattlePassportMgr.Instance.Period}";

    public void Refresh()
    {
        var pass = BattlePassportMgr.Instance;
        Node.SetActive(pass.Period != 0);
        if (pass.Period == 0)
            return;
        var (stars, needed) = pass.CurLvProgress;
        UpdateTextName(pass.PeriodName);
        UpdateRedPoint(pass.CheckBattlePassportRedPoint());
        UpdateBtnIcon(pass.IsBoughtHighPassport ? "ui_qszs_icon4" : "ui_qszs_icon3");
        _textBattleLv.Content = $"{pass.CurLv}";
        _textStars.Content = pass.IsMaxBPLv ? "" : $"{stars:N0}/{needed:N0}";
        _fill.FillAmount = needed == 0 ? 0 : (float)stars / needed;
        _tips.SetActive(AccountProfile.GetProfileInt(TipKey, 0) < 1);
    }

    protected override void OnButtonClick()
    {
        base.OnButtonClick();
        AccountProfile.SetProfileInt(TipKey, 1);
    }
}
