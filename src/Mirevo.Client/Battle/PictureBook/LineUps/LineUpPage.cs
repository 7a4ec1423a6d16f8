namespace Mirevo.Client.Battle;

/// <summary>Line-ups to try, and the player's own.</summary>
public abstract class LineUpPage<T> : BookPage<T> where T : LineUpPage<T>
{
    const float MenuGap = 30;

    static readonly (LineUpList List, string Title)[] _lists =
    [
        (LineUpList.Official, "Recommend_UITab_04"), (LineUpList.Week, "Recommend_UITab_03"), (LineUpList.Latest, "Recommend_UITab_02"),
        (LineUpList.Collected, "Recommend_UITab_01"), (LineUpList.History, "Recommend_UITitle_03"),
    ];

    public UICommonMenu Lists;
    public ScrollViewFiller ScrollView;

    /// <summary>Pattern of a row.</summary>
    public LineUpRow LineUpRow;
    public Text txtEmpty;

    LineUpList _list;

    static FormationRecommendManager Advice => FormationRecommendManager.Instance;

    public override void OnTemplateWake()
    {
        LineUpRow.Node.SetActive(false);
        Lists.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    public override void InitUI(object? arg = null) => Lists.CreateMenu(
        [.. _lists.Select(static list => Contex.Creat((uint)list.List, Localization.GetText(list.Title)))], (uint)_list, entry => Show((LineUpList)entry.id), null, MenuGap);

    protected override void HookEnable()
    {
        Follow(Advice.UpdateRecommendSet, ScrollView.RefreshItems);
        Follow(Advice.CollectionChanged, ScrollView.RefreshItems);
    }

    void Show(LineUpList list)
    {
        _list = list;
        Fill([]);
        txtEmpty.Content = "";
        Advice.Load(list, lineUps =>
        {
            // meanwhile, the player may have gone on to another list
            if (IsDestroyed || _list != list)
                return;
            Fill(lineUps);
            txtEmpty.Content = lineUps.Count > 0 ? "" : Localization.GetText(list == LineUpList.Collected ? "picBook_NoneMarked" : "picBook_NoLineUp");
        });
    }

    void Fill(List<RecommendBaseItem> lineUps)
    {
        (ScrollView.Template, ScrollView.ItemsParams) = (LineUpRow.Node, lineUps);
        ScrollView.RefreshItems();
    }
}

public class UIPicChessLineUp : LineUpPage<UIPicChessLineUp>;

public class UIPicBattleChessLineUp : LineUpPage<UIPicBattleChessLineUp>;
