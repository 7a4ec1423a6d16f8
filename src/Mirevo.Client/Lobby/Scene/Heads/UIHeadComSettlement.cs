namespace Mirevo.Client.Lobby;

/// <summary>Shows the result of a match above a player on the podium.</summary>
public class UIHeadComSettlement : UIHeadInfoBase
{
    const string WinnerMark = "winner", PointMark = "point";

    /// <summary>Seconds until the winner's marks appear while a victory is celebrated.</summary>
    const float WinnerDelay = 3.2f, PointDelay = 3.5f;

    static readonly Vector2 outOfView = new(-1000);

    bool _isWin;

    /// <param name="isFirstWin">Celebrates the victory, with delayed marks.</param>
    /// <param name="isWin">Shows the text for a victory instead of a defeat.</param>
    /// <param name="isLose">Shows the loser's mark.</param>
    public void Init(CRoleObject role, bool isFirstWin, bool isWin, string name, bool isLose)
    {
        _isWin = isWin;
        Show(WinnerMark, false);
        Show(PointMark, false);
        Show("loser", isLose);
        Show("winTxt", isWin);
        Show("loseTxt", !isWin);
        Links.Get("winName")?.Get<ScrollRoleText>()?.SetText(name);
        Links.Get("loseName")?.Get<ScrollRoleText>()?.SetText(name);
        CancelCalls();
        if (isFirstWin)
        {
            CallLater(nameof(ShowWinner), WinnerDelay);
            CallLater(nameof(ShowPoint), PointDelay);
            return;
        }
        ShowWinner();
        ShowPoint();
    }

    protected override void OnUpdate()
    {
        var isSeen = screenPosition is { X: >= 0, Y: >= 0, Z: >= 0 } && screenPosition.X <= Screen.Width && screenPosition.Y <= Screen.Height;
        if (isSeen)
            anchoredPosition = LocalOf(new Vector2(screenPosition.X, screenPosition.Y));
        MoveTo(isSeen ? anchoredPosition : outOfView);
    }

    void ShowWinner() => Show(WinnerMark, _isWin);

    void ShowPoint() => Show(PointMark, _isWin);

    void Show(string name, bool show) => Links.Get(name)?.SetActive(show);
}
