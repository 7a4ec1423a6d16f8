namespace Mirevo.Client.Economy;

/// <summary>What a class of the ranking gets at the end of a season.</summary>
public class UISeasonCupItem : UILink, IScrollViewFillItem
{
    public Image picCup;
    public Text textCupName;

    /// <summary>The player's class.</summary>
    public Node ChooseBg;

    /// <summary>Contains the awards.</summary>
    public Node Awards;

    readonly List<UIGoodsItem> _cells = [];

    public void SetFillParam(object? p, int idx)
    {
        if (p is not SeasonCupGroup group)
            return;
        picCup.SetSpriteDynamic(CupDataMgr.Instance.GetCupDataByCupID(group.Data.Cup)?.Icon);
        textCupName.Content = Localization.GetCfgText(group.Data.Desc.ElementAtOrDefault(1) ?? group.Data.Desc[0]);
        ChooseBg.SetActive(group.IsOwn);
        _cells.ShowFor([.. group.Data.EvalAwards.Select(static award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()],
            Awards);
    }
}
