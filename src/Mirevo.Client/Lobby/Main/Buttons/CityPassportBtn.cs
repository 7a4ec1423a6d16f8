namespace Mirevo.Client.Lobby;

/// <summary>Opens the battle pass, and shows the player's progress.</summary>
public class CityPassportBtn : CityCenterButton
{
    TextGraphic? _textLv;
    Image? _picBack, _picPassportSlider, _picBackground;
    Slider? _passportSlider;
    GrayGraphics? _gray;
    Node? _goPassportShow, _goHidePassportShow, _objTips;

    /// <summary>Remembers that the player has followed the tip. A new pass shows it again.</summary>
    static string TipKey => $"ShowPopupPassportTip_{BattlePassportMgr.Instance.Period}";

    public override void Wake()
    {
        base.Wake();
        _textLv = Links.Get("textBattleLv")?.Get<TextGraphic>();
        (_picBack, _picPassportSlider, _picBackground) = (Links.Get<Image>("picBack"), Links.Get<Image>("Fill"), Links.Get<Image>("Background"));
        _passportSlider = Links.Get("passportSlider")?.Get<Slider>();
        _gray = Links.Get<GrayGraphics>("btnIcon");
        (_goPassportShow, _goHidePassportShow, _objTips) = (Links.Get("SeasonShowObj"), Links.Get("SeasonHideObj"), Links.Get("Tips"));
        _objTips?.SetActive(false);
    }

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
        _passportSlider?.SetValue(needed == 0 ? 0 : (float)stars / needed, notify: false);
        if (_textLv != null)
            _textLv.Content = Localization.GetText("BattlePassport_LV", pass.CurLv);
        _goPassportShow?.SetActive(pass.IsValid);
        _goHidePassportShow?.SetActive(!pass.IsValid);
        _gray?.SetGray(!pass.IsValid);
        RefreshBPIcon();
    }

    public void RefreshBPIcon()
    {
        var isBought = BattlePassportMgr.Instance is { IsValid: true, IsBoughtHighPassport: true };
        UpdateBtnIcon(isBought ? "ui_qszs_icon4" : "ui_qszs_icon3");
        _picBack?.SetSpriteDynamic(isBought ? "ui_zy_gjqszs_bg" : "ui_zy_ptqszs_bg");
        _picPassportSlider?.SetSpriteDynamic(isBought ? "ui_zy_gjqszs_jindutiao_01" : "ui_zy_gjqszs_jindutiao_03");
        _picBackground?.SetSpriteDynamic(isBought ? "ui_zy_gjqszs_jindutiao_02" : "ui_zy_gjqszs_jindutiao_04");
    }

    protected override void OnButtonClick()
    {
        base.OnButtonClick();
        if (AccountProfile.GetProfileInt(TipKey, 0) > 0)
            return;
        AccountProfile.SetProfileInt(TipKey, 1);
        AccountProfile.Save();
    }

    void _UpdateTipShow() => _objTips?.SetActive(AccountProfile.GetProfileInt(TipKey, 0) < 1);
}
