using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>A page of results with one row for each player.</summary>
public abstract class UICombatSettlementRows : UIAttach
{
    public Node Content;
    public UIPlayerCombatSettlement Row;
    public TabButtonGroup Tabs;

    readonly List<UIPlayerCombatSettlement> _listPlayer = [];
    Routine? _filling;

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
        _filling?.Stop();
        foreach (var row in _listPlayer)
            row.Node.SetActive(false);
        Tabs.CurIndex = 0;
        _filling = StartRoutine(Fill(result.ListCampData));
        Figures.Load(result.ListCampData);
    }

    /// <summary>One row after each picture: they have up to a hundred small ones that nobody has seen before.</summary>
    IEnumerator Fill(IReadOnlyList<CampData> players)
    {
        for (var i = 0; i < players.Count; i++)
        {
            if (i == _listPlayer.Count)
                _listPlayer.Add(Row.Node.Copy(Content).Get<UIPlayerCombatSettlement>()!);
            var row = _listPlayer[i];
            row.Node.SetActive(true);
            row.InitUI(players[i], i);
            row.ShowChessAndBufferByState(Tabs.CurIndex == 0);
            yield return Wait.EndOfFrame;
        }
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
