namespace Mirevo.Client.Lobby;

/// <summary>Opens the battle pass, and shows the player's progress.</summary>
public class CityPassportBtn : CityCenterButton
{
    [Authored] TextGraphic _textBattleLv;
    [Authored] Image _picBack, _fill, _background;
    [Authored] Slider _passportSlider;
    [Authored] Node _seasonShowObj, _seasonHideObj, _tips;

    /// <summary>Remembers that the player has followed the tip. A new pass shows it again.</summary>
    static string TipKey => $"ShowPopupPassportTip_{BattlePassportMgr.Instance.Period}";

    protected override void HookWake() => _tips.SetActive(false);

    public override void InitUI(Action OnBtnClick, bool setRedPoint)
    {
        base.InitUI(OnBtnClick, setRedPoint);
        RefreshBPIcon();
        _UpdateTipShow();
    }

    public override void UpdateTextName(string title)
    {
        var pass = BattlePassportMgr.Instance;
        base.UpdateTextName(Localization.GetText("BattlePassport_Tops_1", title));
        var (stars, needed) = pass.CurLvProgress;
        _passportSlider.SetValue(needed == 0 ? 0 : (float)stars / needed, notify: false);
        _textBattleLv.Content = Localization.GetText("BattlePassport_LV", pass.CurLv);
        _seasonShowObj.SetActive(pass.IsValid);
        _seasonHideObj.SetActive(!pass.IsValid);
        btnIcon.Node.GetOrAdd<GrayGraphics>().SetGray(!pass.IsValid);
        RefreshBPIcon();
    }

    public void RefreshBPIcon()
    {
        var isBought = BattlePassportMgr.Instance is { IsValid: true, IsBoughtHighPassport: true };
        UpdateBtnIcon(isBought ? "ui_qszs_icon4" : "ui_qszs_icon3");
        _picBack.SetSpriteDynamic(isBought ? "ui_zy_gjqszs_bg" : "ui_zy_ptqszs_bg");
        _fill.SetSpriteDynamic(isBought ? "ui_zy_gjqszs_jindutiao_01" : "ui_zy_gjqszs_jindutiao_03");
        _background.SetSpriteDynamic(isBought ? "ui_zy_gjqszs_jindutiao_02" : "ui_zy_gjqszs_jindutiao_04");
    }

    protected override void OnButtonClick()
    {
        base.OnButtonClick();
        if (AccountProfile.GetProfileInt(TipKey, 0) > 0)
            return;
        AccountProfile.SetProfileInt(TipKey, 1);
        AccountProfile.Save();
    }

    void _UpdateTipShow() => _tips.SetActive(AccountProfile.GetProfileInt(TipKey, 0) < 1);
}
