namespace Mirevo.Client.Lobby;

/// <summary>The chosen skin. The hero wears it here, whether the player has it or not.</summary>
public partial class UIHallPicBookHeroPanel
{
    /// <summary>Leads to where the chosen skin can be got.</summary>
    public Node btnAccess;

    bool HasNewSkin => _shown.ListSeriesData.Exists(static series => series.listSkinData.Exists(static skin => skin.CheckContainSkin));

    /// <summary>Skins belong to a number of stars, which is shown with them.</summary>
    public void OnChessSkinSeriesClick(SkinData skin)
    {
        _shown.CurSkinData = skin;
        Show(ChessCardResManager.Instance.GetResByCardId(_shown.CurCardRes!.CardResId, (uint)skin.lv) ?? _shown.CurCardRes);
    }

    public void FindOut() =>
        UIPopupGoodAccess.OpenUI(_shown.CurSkinData?.goodsData, mallGo: false, showTips: true,
            nameof(UIHallPicBookHeroPanel), _shown.Attach, null);

    /// <summary>Tells how to get what the player sees, but doesn't have.</summary>
    void ShowLock()
    {
        var star = _shown.CurCardRes!.CardLvl;
        var missing = _shown.Attach == AttachTab.UIHallPicBookHeroEquipSkin && _shown.CurSkinData is { goodsData.Count: < 1 } skin
            ? skin : null;
        btnAccess.SetActive(missing != null && GoodsSources.Of(missing.goodsData).Count > 0);
        goLocked.SetActive(missing != null ? star > 1 : !_shown.IsUnLock);
        txtLocked.Content = missing == null ? Localization.GetText("PicBook_UnlockTips", star)
            : missing.isReachConds ? Localization.GetText("PicBook_ChessTips_13", star)
            : Localization.GetText("PicBook_ChessTips_14", star - 1);
    }
}
