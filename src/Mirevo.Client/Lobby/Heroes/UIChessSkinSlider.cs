namespace Mirevo.Client.Lobby;

/// <summary>Between two skins of a series: how close the player is to the second one. Fills up from where the player last saw it.</summary>
public class UIChessSkinSlider : Component
{
    public Image picSlider;

    /// <summary>Tenths of the bar that are filled in a second.</summary>
    public float ratioMMR = 1;

    SkinData? _skin;
    float _end;

    public bool IsFilling { get; private set; }

    static string TagSkinPre => SelfPlayerInfo.UserId + "TagSkinPre";

    string Mark => TagSkinPre + _skin!.goodsData.ID;

    float Reached => _skin switch
    {
        { goodsData.Count: > 0 } => 1,
        { preData.goodsData.Count: < 1 } => 0,
        { composeValue: > 0 } skin => Math.Clamp((float)skin.curComposeValue / skin.composeValue, 0, 1),
        _ => 0,
    };

    /// <param name="skin">The second one.</param>
    public void InitUI(SkinData skin)
    {
        var isOther = _skin?.goodsData.ID != skin.goodsData.ID;
        _skin = skin;
        if (!isOther)
            return;
        IsFilling = false;
        var isKnown = skin.goodsData.Count > 0 && !skin.CheckContainSkin;
        picSlider.FillAmount = isKnown ? 1 : Math.Min(AccountProfile.GetProfileFloat(Mark), Reached);
        if (skin is { goodsData.Count: < 1, preData.CheckContainSkin: false })
            Fill();
    }

    /// <param name="skinID">A new skin that the player is looking at.</param>
    public void UpdateFillAmount(uint skinID)
    {
        if (_skin is { } skin && (skin.goodsData.Count < 1 || skin.CheckContainSkin || skin.goodsData.ID == skinID))
            Fill();
    }

    protected override void HookUpdate()
    {
        if (!IsFilling)
            return;
        picSlider.FillAmount = Math.Min(_end, picSlider.FillAmount + Time.Delta * ratioMMR / 10);
        if (picSlider.FillAmount < _end)
            return;
        IsFilling = false;
        AccountProfile.SetProfileString(Mark, _end.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    protected override void HookDisable() => IsFilling = false;

    void Fill()
    {
        _end = Reached;
        IsFilling = picSlider.FillAmount < _end;
    }
}
