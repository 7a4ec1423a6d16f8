namespace Mirevo.Client.Battle;

/// <summary>A hero as the picture book shows it.</summary>
public class ShowHeroCardItemData
{
    /// <summary>The hero's pieces, or those of all heroes that one can leaf through.</summary>
    public List<ChessCardRes>? ListChessRes;

    /// <summary>The one on display.</summary>
    public ChessCardRes? CurCardRes;

    /// <summary>The page that shows it, from <see cref="AttachTab"/>.</summary>
    public uint Attach = AttachTab.UIHallPicBookHeroInfo;

    /// <summary>Chosen on the page of skins.</summary>
    public SkinData? CurSkinData;

    /// <summary>The hero's skins.</summary>
    public List<SkinSeriesData> ListSeriesData = [];

    /// <summary>The skin to show; 0 for none.</summary>
    public uint ModelId => (IsInfo ? WornSkin : CurSkinData)?.goodsData.ID ?? 0;

    /// <summary>Stage of the chosen skin; 0 for none.</summary>
    public int SkinStage => (int)(CurSkinData?.chessSkinStage ?? 0);

    /// <summary>Resource key of the model in its skin.</summary>
    public string GetModelPath =>
        CurCardRes is { } card ? PieceSkins.GetChessSkinPathByConfigIndex(card.SheetData.id, ModelId, isHigh: false) : "";

    /// <summary>The hero stands on a plate.</summary>
    public bool ShowTheBase => Attach switch
    {
        AttachTab.UIHallPicBookHeroEquipSkin when CurSkinData != null => CurSkinData.goodsData.ShowTheBase,
        AttachTab.UIHallPicBookHeroEquipSkin or AttachTab.UIHallPicBookHeroInfo =>
            CurCardRes == null || CfgDataMgr.Instance.GetChessDataById(CurCardRes.CardResId)?.ShowTheBase != false,
        _ => true,
    };

    /// <summary>Of the chosen series the skin for the star on display; at first of the one that the hero wears.</summary>
    public void ChooseSkin()
    {
        var forStar = Skins.Where(skin => skin.lv == CurCardRes?.CardLvl).ToList(); // the worn series is the first one
        Choose(forStar.Find(skin => skin.series == CurSkinData?.series) ?? forStar.FirstOrDefault());
    }

    public void Choose(SkinData? chosen)
    {
        CurSkinData = chosen;
        foreach (var skin in Skins)
            skin.isChoose = skin.goodsData.ID == chosen?.goodsData.ID;
    }

    /// <summary>Finds out what the player has now.</summary>
    public void ReadSkins()
    {
        ListSeriesData = CurCardRes == null ? [] : SkinSeriesData.ShownFor(CurCardRes.CardResId);
        Choose(Skins.FirstOrDefault(skin => skin.goodsData.ID == CurSkinData?.goodsData.ID));
    }

    /// <summary>The player has reached the star on display, or has the skin.</summary>
    public bool IsUnLock => CurCardRes is { } card
        && ((IsInfo ? WornSkin != null : ListSeriesData.Count > 0)
            || SelfPlayerInfo.ChessUnlockInfo.CheckIsUnLock(card.CardResId, card.CardLvl));

    IEnumerable<SkinData> Skins => ListSeriesData.SelectMany(static series => series.listSkinData);

    bool IsInfo => Attach == AttachTab.UIHallPicBookHeroInfo;

    /// <summary>Of the series that the hero wears, the skin for this star.</summary>
    SkinData? WornSkin => ListSeriesData.Where(static series => series.IsSetSeriesId).SelectMany(static series => series.listSkinData)
        .FirstOrDefault(skin => skin.goodsData.Count > 0 && skin.lv == CurCardRes?.CardLvl);
}
