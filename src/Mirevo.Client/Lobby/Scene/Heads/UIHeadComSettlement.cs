namespace Mirevo.Client.Lobby;

/// <summary>Shows the result of a match above a player on the podium.</summary>
public class UIHeadComSettlement : UIHeadInfoBase
{
    /// <summary>Seconds until the winner's marks appear while a victory is celebrated.</summary>
    const float WinnerDelay = 3.2f, PointDelay = 3.5f;

    static readonly Vector2 _outOfView = new(-1000);

    [Authored] Node _winner, _point, _loser, _winTxt, _loseTxt;
    [Authored] ScrollRoleText _winName, _loseName;
    bool _isWin;

    /// <param name="isFirstWin">Celebrates the victory, with delayed marks.</param>
    /// <param name="isWin">Shows the text for a victory instead of a defeat.</param>
    /// <param name="isLose">Shows the loser's mark.</param>
    public void Init(CRoleObject role, bool isFirstWin, bool isWin, string name, bool isLose)
    {
        _isWin = isWin;
        _winner.SetActive(false);
        _point.SetActive(false);
        _loser.SetActive(isLose);
        _winTxt.SetActive(isWin);
        _loseTxt.SetActive(!isWin);
        _winName.SetText(name);
        _loseName.SetText(name);
        CancelCalls();
        if (isFirstWin)
        {
            CallLater(ShowWinner, WinnerDelay);
            CallLater(ShowPoint, PointDelay);
            return;
        }
        ShowWinner();
        ShowPoint();
    }

    protected override void OnUpdate()
    {
        var isSeen = screenPosition is { X: >= 0, Y: >= 0, Z: >= 0 } && screenPosition.X <= Screen.Width
            && screenPosition.Y <= Screen.Height;
        if (isSeen)
            anchoredPosition = LocalOf(new Vector2(screenPosition.X, screenPosition.Y));
        MoveTo(isSeen ? anchoredPosition : _outOfView);
    }

    void ShowWinner() => _winner.SetActive(_isWin);

    void ShowPoint() => _point.SetActive(_isWin);
}
