namespace Mirevo.Client.Lobby;

/// <summary>Opens the list of friends, and shows how many are online, if any.</summary>
public class CitySocialButton : Component
{
    /// <summary>Milliseconds between updates.</summary>
    const float CountInterval = 1000;

    [Authored] TextGraphic _textDes, _textName;
    TextGraphic? _redNumber;
    [Authored] Node _goRedPoint;
    [Authored] Image _btnIcon, _imgInvisible;
    Action? _onBtnClick;
    int _lastOnlineCount = -1;

    public virtual void InitUI(Action onBtnClick, bool setRedPoint)
    {
        _onBtnClick = onBtnClick;
        UpdateRedPoint(setRedPoint);
    }

    public virtual void UpdateRedPoint(bool setRedPoint) => _goRedPoint.SetActive(setRedPoint);

    public void UpdateRedPointByNumber(int number)
    {
        _goRedPoint.SetActive(number > 0);
        if (_redNumber != null)
            _redNumber.Content = $"+{number}";
    }

    public virtual void UpdateTextName(string title)
    {
        _textName.Content = title;
    }

    public virtual void UpdateBtnIcon(Sprite? sprite)
    {
        if (sprite == null)
            return;
        _btnIcon.Sprite = sprite;
        _btnIcon.SetNativeSize();
    }

    public void OnClick() => _onBtnClick?.Invoke();

    protected override void HookWake()
    {
        _redNumber = _goRedPoint.Find("Text")?.Get<TextGraphic>();
        When(FriendsDataMgr.Instance.OnFriendDataChange, RefreshFriendsCount);
        Follow(SelfPlayerInfo.FriendInvisibleChgDlg, _RefreshFriendInvisible);
    }

    protected override void HookUpdate() => RefreshFriendsCount();

    void RefreshFriendsCount()
    {
        if (!Util.OperateCD.IsOperate("RefreshFriendsCount", CountInterval))
            return;
        UpdateRedPoint(FriendsDataMgr.Instance.CheckHasNewId(FRIENDTYPE.Fans));
        var count = FriendsDataMgr.Instance.GetFriendsOnlineCnt(FRIENDTYPE.Follow, out _);
        if (count == _lastOnlineCount)
            return;
        _lastOnlineCount = count;
        _textDes.Node.SetActive(count > 0);
        _textDes.Content = count.ToCachedString();
    }

    /// <summary>Only who hides needs to be reminded of it.</summary>
    void _RefreshFriendInvisible() => _imgInvisible.Node.SetActive(SelfPlayerInfo.FriendInvisible);
}
