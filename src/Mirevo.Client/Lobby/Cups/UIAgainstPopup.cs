namespace Mirevo.Client.Lobby;

/// <summary>The groups of each round, and who is in them.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UIAgainstPopup")]
[Until(Stay.Page)]
public class UIAgainstPopup : UIClosableMenu<UIAgainstPopup>
{
    /// <summary>From the first round to the final.</summary>
    public CupRoundGroups[] Columns = [];
    public BattleGroupPlayerItem PlayerItem;

    readonly List<BattleGroupPlayerItem> _players = [];
    List<BattleGroup> _groups = [];
    BattleGroup? _chosen;

    public static void Open(TournamentClassPackInfo division)
    {
        ShowPopup();
        Instance.Init(division);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        PlayerItem.Node.SetActive(false);
        When(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ShowPlayers);
    }

    /// <summary>Cups with fewer rounds leave out the first columns. Groups that aren't drawn yet stand there without players.</summary>
    void Init(TournamentClassPackInfo division)
    {
        var rounds = division.ClassData.TournamentRoundIds;
        _groups = [.. rounds.SelectMany((round, place) =>
        {
            var drawn = division.BattleGroupDict.GetValueOrDefault(round) ?? [];
            return Enumerable.Range(0, Math.Max(drawn.Count, division.GroupsIn(place + 1)))
                .Select(group => new BattleGroup(round, group, drawn.ElementAtOrDefault(group) ?? []));
        })];
        OnClickGroupBtn(_groups.FindLast(static group => group.IsOwn) ?? _groups.FirstOrDefault());
    }

    void OnClickGroupBtn(BattleGroup? chosen)
    {
        _chosen = chosen;
        var rounds = _groups.GroupBy(static group => group.Round).ToList();
        for (var column = 0; column < Columns.Length; column++)
            Columns[column].Show(rounds.ElementAtOrDefault(column - (Columns.Length - rounds.Count)), chosen, OnClickGroupBtn);
        ShowPlayers();
    }

    void ShowPlayers() => _players.ShowFor(_chosen?.Players ?? [], PlayerItem, PlayerItem.Node.Parent!, static (cell, id) => cell.Show(id));
}

/// <summary>Players who meet in a round of a cup.</summary>
/// <param name="Place">Among the groups of the round, from 0.</param>
public sealed record BattleGroup(ulong Round, int Place, List<string> Players)
{
    public bool IsOwn => Players.Exists(SelfPlayerInfo.IsSelf);

    /// <summary>Yellow and blue letters alternate.</summary>
    public string Name => Localization.GetText("Tournament_Championship_Confrontation_WindowContent",
        new Markup($"<color={(Place % 2 == 0 ? "#FFED5E" : "#5EF2FF")}>{(char)('A' + Place)}</color>"));
}

/// <summary>The groups of one round.</summary>
public class CupRoundGroups : UILink
{
    public Text RoundText;
    public UIBattleGroupBtn GroupBtn;

    readonly List<UIBattleGroupBtn> _buttons = [];

    public override void Initialize() => GroupBtn.Node.SetActive(false);

    /// <param name="groups">Null for a round that the cup doesn't have.</param>
    internal void Show(IGrouping<ulong, BattleGroup>? groups, BattleGroup? chosen, Action<BattleGroup> choose)
    {
        Node.SetActive(groups != null);
        if (groups == null)
            return;
        RoundText.Content =
            CfgDataMgr.Instance.TryGetTournamentRoundData(groups.Key, out var row) ? Localization.GetText(row.TournamentRoundName) : "";
        _buttons.ShowFor([.. groups], GroupBtn, GroupBtn.Node.Parent!,
            (button, group) => button.Show(group, group == chosen, () => choose(group)));
    }
}

public class UIBattleGroupBtn : UILink
{
    public Text BtnText;
    public Image Back;
    public Node Own;

    Action? _choose;

    internal void Show(BattleGroup group, bool isChosen, Action choose)
    {
        _choose = choose;
        BtnText.Content = group.Name;
        Back.SetSpriteDynamic($"ui-jbs-sj-tc-button{(isChosen ? 3 : group.IsOwn ? 2 : 4)}");
        Own.SetActive(group.IsOwn);
    }

    public void OnSelectClick() => _choose?.Invoke();
}
