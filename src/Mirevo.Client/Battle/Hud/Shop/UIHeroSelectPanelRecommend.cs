namespace Mirevo.Client.Battle;

/// <summary>Two line-ups that suit the player: the one that is followed and the best, or the best two.</summary>
public class UIHeroSelectPanelRecommend : Component
{
    public UIHeroSelectPanelRecommendItem First, Second;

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
}
