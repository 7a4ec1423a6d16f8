namespace Mirevo.Client.Battle;

/// <summary>Team mates give up together: asks the player for the own vote, or waits for the other one.</summary>
public class UIGiveUpTips : Component
{
    const int Agreed = 0, Refused = 1, Agreeing = 2, Dropped = 3;

    /// <summary>Toasts must not hide the question.</summary>
    const float Height = 170;

    /// <summary>From the upper edge: over the far half of the board, and below gifts that are being chosen.</summary>
    const float Place = -164, PlaceBelowGifts = -490;

    public Animator Anim;
    public Text Text_Content, Text_CurWaitTime;
    public Node Buttons;
    public Button Button_Confire, Button_Cancel;

    /// <summary>How the last vote ended.</summary>
    public UIImageSwitch ImageSwitch_ResultTip;

    int _secondsLeft = -1;

    public enum State { Close, WaitAgree, WaitSelect }

    public State CurState { get; private set; }

    public bool IsOpen => CurState != State.Close;

    static ChessPlayerBridge? Host => BattleLogicHelper.HostPlayer;

    public void Install()
    {
        Buttons.SetActive(false); // unseen, they would still take presses that are meant for the board
        Button_Confire.OnClick.Add(static () => Vote(true));
        Button_Cancel.OnClick.Add(static () => Vote(false));
        Node.SetActive(Host?.Teammate is not null && BattleLogicHelper.CreateInfo is { IsWatch: false, Mode: BattleMode.MirevoTeam });
    }

    /// <summary>Minutes and seconds.</summary>
    public static string ConvertSecondsToMMSS(int seconds) => $"{Math.Max(0, seconds) / 60:00}:{Math.Max(0, seconds) % 60:00}";

    protected override void HookUpdate()
    {
        if (Host is not { Teammate: { } mate } host)
            return;
        var (own, other, isVoting) = (host.IsSurrender, mate.IsSurrender, host.playerCPPCore.is_team_surrender);
        if (own && !other && CurState != State.WaitAgree)
            Open(State.WaitAgree, "UIBattle_Info_12");
        else if (isVoting && !own && CurState != State.WaitSelect)
            Open(State.WaitSelect, "UIBattle_Info_11");
        if (CurState == State.Close)
            return;
        RectNode.AnchoredPosition = new(0, UIRoundSelectEquipPanel.Instance is { IsOpen: true } ? PlaceBelowGifts : Place);
        if (own == other)
            Close((CurState, own) switch
            {
                (State.WaitSelect, true) => Agreeing,
                (State.WaitSelect, false) => Dropped,
                (_, true) => Agreed,
                _ => Refused,
            });
        else
            ShowTime((CurState == State.WaitSelect ? host : mate).GiveUpWaitTimeMs / 1000);
    }

    static void Vote(bool isAgreed)
    {
        if (Host is not null)
            BattleLogicHelper.HostController.req_Surrender(isAgreed);
    }

    void ShowTime(int seconds)
    {
        if (seconds != _secondsLeft)
            Text_CurWaitTime.Content = ConvertSecondsToMMSS(_secondsLeft = seconds);
    }

    void Open(State state, string text)
    {
        CurState = state;
        UIPopupTips.RoomAbove = UIBattleMirevoMode.BannerHeight + Height;
        Anim.DoPlay("Show");
        Text_Content.Content = Localization.GetText(text);
        Buttons.SetActive(state == State.WaitSelect);
        ImageSwitch_ResultTip.Node.SetActive(false);
    }

    void Close(int result)
    {
        CurState = State.Close;
        UIPopupTips.RoomAbove = UIBattleMirevoMode.BannerHeight;
        Anim.DoPlay("Hide");
        Buttons.SetActive(false);
        if (result is Refused or Dropped)
            Text_Content.Content = Localization.GetText(result == Refused ? "BattleHud_NotAgreed" : "BattleHud_GoesOn");
        (_secondsLeft, Text_CurWaitTime.Content) = (-1, "");
        ImageSwitch_ResultTip.Node.SetActive(true);
        ImageSwitch_ResultTip.SetImage(result);
    }
}
