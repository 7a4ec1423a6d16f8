/*
 * Show opens the popup and fills the list with region names. A choice is first kept in
 * ChosenRegion, whose setter updates the recommendation text, and only Confirm copies it to
 * LoginState.SelectRegionName. The close button and the back key leave without storing it.
 */
namespace Mirevo.Client.App;

/// <summary>Lets the player choose the server region.</summary>
[ResourceConfig("UI/Templates/Login/RegionsView")]
[Until(Stay.Login)]
public class RegionsView : UIMenu<RegionsView>
{
    /// <summary>A row of the list.</summary>
    public Node objOneCell;
    public ScrollViewFiller rankRowFiller;
    public ScrollView rankView;
    public Button closeBtn;
    public Button confirmBtn;
    public Text recommendRegion;

    /// <summary>Empty until the player has chosen here.</summary>
    string _chosenRegion = "";

    public string ChosenRegion
    {
        get => _chosenRegion;
        set
        {
            // Choosing the same region again changes nothing, so the text isn't rebuilt.
            if (_chosenRegion == value)
                return;
            _chosenRegion = value;
            // If "asia" is recommended, choosing "asia" shows the normal tip, while "europe" shows
            // the one ending in Lag. Without a recommendation the text stays as it is.
            if (LoginState.Instance.RecommendRegion is { } best)
                ShowRecommendation(value == best.region ? "Region_RecommondTips" : "Region_RecommondTipsLag", value);
        }
    }

    public static void Show(List<string> regionsList)
    {
        ShowPopup();
        // ShowPopup may leave no instance, and then nothing is filled.
        Instance?.SetRegionsDetail(regionsList);
    }

    protected override void OnInitialize()
    {
        closeBtn.OnClick.Add(Close);
        confirmBtn.OnClick.Add(Confirm);
        When(BackKey.Pressed, Close);
    }

    void SetRegionsDetail(List<string>? regions)
    {
        if (regions == null)
            return;
        if (LoginState.Instance.RecommendRegion is { } best)
            ShowRecommendation("Region_RecommondTips", best.region);
        (rankRowFiller.ItemsParams, rankRowFiller.Template) = (regions, objOneCell);
        // Rows are built from the list and template, so both have to be set before this call.
        rankRowFiller.RefreshItems();
    }

    void Confirm()
    {
        // A choice made here replaces the earlier one. Without a new choice, an earlier one is
        // kept and the popup just closes; if there is neither, it stays open and shows a tip.
        if (_chosenRegion != "")
            LoginState.Instance.SelectRegionName = _chosenRegion;
        else if (LoginState.Instance.SelectRegionName == "")
        {
            UIPopupTips.Show(Localization.GetText("Region_NeedChooseOneToContinue"));
            return;
        }
        Close();
    }

    void ShowRecommendation(string key, string region) =>
        recommendRegion.Content = Localization.GetText(key, Localization.GetTextOrKey(region));
}
