namespace Mirevo.Client.Battle;

/// <summary>Two line-ups that suit the player: the one that is followed and the best, or the best two.</summary>
public class UIHeroSelectPanelRecommend : Component
{
    public UIHeroSelectPanelRecommendItem First, Second;

    /// <summary>Leads to all line-ups.</summary>
    public Button btn_Link;

    static UIHeroSelectPanel Shop => UIHeroSelectPanel.Instance;

    public void SetVisible(bool visible)
    {
        Node.SetActive(visible);
        if (!visible)
            return;
        if (BattleState2.IsInstanceActive)
            BattleState2.Instance.SendBattleQuorrInfo(QUORRTYPE.BattleFormation, [1, 0]);
        RefreshView();
    }

    public void RefreshView()
    {
        var offered = Shop.RecommendDataList;
        if (Shop.SaveRecommendData is { } followed)
        {
            offered.RemoveAll(Shop.IsFollowed);
            offered.Insert(0, followed);
        }
        First.RefreshView(offered.ElementAtOrDefault(0));
        Second.RefreshView(offered.ElementAtOrDefault(1));
    }

    protected override void HookStart() => btn_Link.OnClick.Add(static () => UIBattlePicBook.OpenAttachByGenreData(null));
}
