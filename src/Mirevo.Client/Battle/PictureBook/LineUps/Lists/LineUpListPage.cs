/*
 * Shows one of the manager's line-up lists, which a subclass picks through LineUps, Changed and
 * Ask. Enabling sends the request and follows the signal; Refresh then hands the list and the row
 * pattern to the scroll view. The drop button opens a panel of the neighbouring lists, and a
 * choice there goes to the book above, which switches the page.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>A list of line-ups. The button above leads to the lists beside it.</summary>
public abstract class LineUpListPage<T> : BookPage<T>, InterfaceRecommendShare where T : LineUpListPage<T>
{
    /// <summary>Where the arrow points while the lists beside this one are hidden, and while they are shown.</summary>
    const float Down = -90, Up = 90;

    public ScrollViewFiller ScrollView;

    /// <summary>Pattern of a row.</summary>
    public LineUpRow Row;

    /// <summary>How the list fills.</summary>
    public Node goNothing;
    public RectNode buttonDrop;
    public Node picIcon;
    public Text textDrop;

    protected static FormationRecommendManager Advice => FormationRecommendManager.Instance;

    protected abstract IList LineUps { get; }

    protected abstract Signal Changed { get; }

    public override void OnTemplateWake()
    {
        // Only a pattern for the scroll view's rows, so it must not show as an empty row itself.
        Row.Node.SetActive(false);
        textDrop.Content = UIPicDropBtn.GetDropNameByID(param);
    }

    public void OnDropClick()
    {
        // A second press closes the open panel instead of opening another.
        if (UIPicDropPanel.HasInstance)
            UIPicDropPanel.DestroyInstance();
        else if (GetAbove<InterfaceRecommend>() is { } book)
        {
            Turn(Up);
            UIPicDropPanel.OpenUI(buttonDrop, param, book.Tabs.BesideOf(param), OnDropClickByTab, () => Turn(Down));
        }
    }

    public void OnDropClickByTab(uint tab) => GetAbove<InterfaceRecommend>()?.ShowPicUI(tab);

    public void ShareClick(RecommendBaseItem? lineUp) => UIPicRecommendShare.Share(lineUp, this);

    protected override void HookEnable()
    {
        Ask();
        Follow(Changed, Refresh);
    }

    protected override void HookDisable()
    {
        UIPicDropPanel.DestroyInstance();
        UIPicRecommendShare.DestroyInstance();
    }

    protected abstract void Ask();

    void Refresh()
    {
        // An empty list counts as nothing only when no request is running, so the notice stays
        // away while an answer is awaited.
        goNothing.SetActive(LineUps.Count == 0 && !Advice.IsAsking);
        (ScrollView.Template, ScrollView.ItemsParams) = (Row.Node, LineUps);
        ScrollView.RefreshItems();
    }

    void Turn(float angle) => picIcon.LocalAngles = new Vector3(0, 0, angle);
}
