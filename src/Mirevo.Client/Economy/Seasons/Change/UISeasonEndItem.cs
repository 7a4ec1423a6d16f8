namespace Mirevo.Client.Economy;

/// <summary>How the rank in one kind of match changes with the season.</summary>
public class UISeasonEndItem : UILink
{
    public Text modeText;
    public UICupShowItem UICupShowItem;

    SeasonCups _cups = new();

    public bool isEnd => UICupShowItem.IsEnd;

    public void Init(CloneRankSeason change, PVPMODE mode)
    {
        DoInitIfDont();
        _cups = change.CupsOf(mode);
        modeText.Content = CfgDataMgr.Instance.GetModeName(mode);
        UICupShowItem.Show(_cups.Last);
    }

    public void StartShow() => UICupShowItem.Roll(_cups.New);
}
