namespace Mirevo.Client.Lobby;

/// <summary>The groups of each round, and who is in them.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UIAgainstPopup")]
public class UIAgainstPopup : UIClosableMenu<UIAgainstPopup>
{
    public UIBattleGroupBtn GroupBtn;
    public BattleGroupPlayerItem PlayerItem;

    readonly List<UIBattleGroupBtn> _groups = [];
    readonly List<BattleGroupPlayerItem> _players = [];
    List<string> _shown = [];

    public static void Open(TournamentClassPackInfo division)
    {
        ShowPopup();
        Instance.Show([.. division.ClassData.TournamentRoundIds.Where(division.BattleGroupDict.ContainsKey)
            .SelectMany(round => division.BattleGroupDict[round].Select((players, place) => new BattleGroup(round, place, players)))]);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        GroupBtn.Node.SetActive(false);
        PlayerItem.Node.SetActive(false);
        When(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ShowPlayers);
    }

    void Show(List<BattleGroup> groups) => Choose(groups, groups.FindLast(group => group.IsOwn) ?? groups[0]);

    void Choose(List<BattleGroup> groups, BattleGroup chosen)
    {
        _groups.ShowFor(groups, GroupBtn, GroupBtn.Node.Parent!,
            (button, group) => button.Show(group, group == chosen, () => Choose(groups, group)));
        _shown = chosen.Players;
        ShowPlayers();
    }

    void ShowPlayers() => _players.ShowFor(_shown, PlayerItem, PlayerItem.Node.Parent!, (cell, id) => cell.Show(id));
}

/// <summary>Players who meet in a round of a cup.</summary>
/// <param name="Place">Among the groups of the round, from 0.</param>
public record BattleGroup(ulong Round, int Place, List<string> Players)
{
    public bool IsOwn => Players.Exists(SelfPlayerInfo.IsSelf);

    public string Name => Localization.GetText("Tournament_Championship_Confrontation_WindowContent",
        CfgDataMgr.Instance.TryGetTournamentRoundData(Round, out var row)
            ? Localization.GetText(row.TournamentRoundName) : "", (char)('A' + Place));
}

public class UIBattleGroupBtn : UILink
{
    public Text Label;
    public Node Chosen, Own;

    Action? _choose;

    internal void Show(BattleGroup group, bool isChosen, Action choose)
    {
        _choose = choose;
        Label.Content = group.Name;
        Chosen.SetActive(isChosen);
        Own.SetActive(group.IsOwn);
    }

    public void OnClick() => _choose?.Invoke();
}
