namespace Mirevo.Client.Social;

/// <summary>A continent in a list to choose from.</summary>
public class UIContinentLogItem : UILink
{
    public Text ContinentName;
    public Node Choose;

    ContinentItem? _continentItem;

    public override void Initialize()
    {
        Choose.SetActive(false);
        AddClickEvent("btnContinent", OnChooseClick);
    }

    public void InitUI(ContinentItem item)
    {
        _continentItem = item;
        ContinentName.Content = Localization.GetText(item.continentName);
        Choose.SetActive(item.isChoose);
    }

    public void OnChooseClick()
    {
        if (_continentItem is { continentName: not "" } item)
            item.OnClick?.Invoke(item.continentName);
    }
}
