namespace Mirevo.Client.Lobby;

/// <summary>
/// Leads a new player from the tutorial into the first match: only "Start" can be pressed, and "Cancel" while the search runs.
/// </summary>
[ResourceConfig("UI/Templates/Hall/HallMain/UIGuidFirstMatch"), Until(Stay.Screen)]
public class UIGuidFirstMatch : UIMenu<UIGuidFirstMatch>
{
    /// <summary>The hand that points at the button.</summary>
    public Node ObjGuider;

    /// <summary>Frames around the two buttons.</summary>
    public RectNode ObjGuidMask, ObjCancelMask;
    public Button BtnGuid, BtnCancel;

    /// <summary>Switches between "Start" and "Cancel".</summary>
    public static void SetFirstMatchGuidVisible(bool visible)
    {
        if (!HasInstance)
            return;
        Instance.Show(visible);
        if (!visible)
            Hall.Ask(new CSReqQuorrEvent { QuorrType = QUORRTYPE.ForceBattleGuide, QuorrParamList = { 0 } }, quiet: true);
    }

    public void StartBattleGuid() => UICityStartChess.StartGame();

    public void StopBattleGuid() => CMatch.ReqCancelMatch();

    protected override void OnInitialize()
    {
        Show(isStart: true);
        When(CMatch.MatchActionState, static (_, expected) => SetFirstMatchGuidVisible(expected == 0));
    }

    void Show(bool isStart)
    {
        foreach (var part in (ReadOnlySpan<Node>)[ObjGuider, ObjGuidMask, BtnGuid.Node])
            part.SetActive(isStart);
        foreach (var part in (ReadOnlySpan<Node>)[ObjCancelMask, BtnCancel.Node])
            part.SetActive(!isStart);
    }
}
