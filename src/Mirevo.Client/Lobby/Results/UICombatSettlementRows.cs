namespace Mirevo.Client.Lobby;

/// <summary>A page of results with one row for each player.</summary>
public abstract class UICombatSettlementRows : UIAttach
{
    public Node Content;
    public UIPlayerCombatSettlement Row;
    public TabButtonGroup Tabs;

    readonly List<UIPlayerCombatSettlement> _listPlayer = [];
    PvpCombatSettlement? _result;

    protected abstract ResultFigures Figures { get; }

    public override void OnTemplateWake()
    {
        Row.Node.SetActive(false);
        Tabs.TabClickEvent.Add(ShowTab);
    }

    public override void InitUI(object? arg = null)
    {
        if (arg is not PvpCombatSettlement result)
            return;
        _result = result;
        for (var i = 0; i < result.ListCampData.Count; i++)
        {
            if (i == _listPlayer.Count)
                _listPlayer.Add(Row.Node.Copy(Content).Get<UIPlayerCombatSettlement>()!);
            _listPlayer[i].Node.SetActive(true);
            _listPlayer[i].InitUI(result.ListCampData[i], i);
        }
        foreach (var spare in _listPlayer.Skip(result.ListCampData.Count))
            spare.Node.SetActive(false);
        ShowTab(0);
        Figures.Load(result.ListCampData);
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        Figures.Release();
    }

    /// <param name="tab">0 for the pieces, 1 for the synergies.</param>
    void ShowTab(int tab)
    {
        Tabs.CurIndex = tab;
        foreach (var row in _listPlayer)
            row.ShowChessAndBufferByState(tab == 0);
    }
}
