namespace Mirevo.Client.Lobby;

/// <summary>Chooses which of the found players the account keeps.</summary>
[ResourceConfig("UI/Templates/Login/UILoginBindHXPlayer")]
public class UILoginBindHXPlayer : UIMenu<UILoginBindHXPlayer>
{
    /// <summary>With more rows than this the list scrolls.</summary>
    const int RowsInSight = 2;

    readonly List<UILoginBindHXPlayerItem> _listLoginItem = [];
    [Authored] ScrollView _scrollView;
    [Authored] GridLayout _content;
    HxPlayerInfo? _hxPlayerInfo;

    public static void OpenUI(object? arg = null)
    {
        if (UILoginBindHXFind.Activity != null)
            LoginBindHXChooseState.Enter(arg);
        else
            Log.Error("The server has not opened the activity that links players of the platform.");
    }

    public void OnClose()
    {
        HallState.GoBack();
        Close();
    }

    public void Confirm()
    {
        if (_hxPlayerInfo == null)
            UIPopupTips.ShowLocalized("DataInheritance_Error_WindowContent_1");
        else
            UILoginBindHXFind.Activity?.OnReqChooseHXPlayer(_hxPlayerInfo.IsHxPlayer);
    }

    protected override void OnVisable() => ShowPlayers();

    void ShowPlayers()
    {
        var shown = 0;
        foreach (var player in UILoginBindHXFind.Activity?.listPlayer ?? [])
        {
            if (shown == _listLoginItem.Count)
            {
                if (SceneObjectPoolMgr.Alloc(UILoginBindHXPlayerItem.ResKey)?.Get<UILoginBindHXPlayerItem>() is not { } item)
                    break;
                item.Node.ResetTransfrom(_content.Node);
                _listLoginItem.Add(item);
            }
            var isFree = _hxPlayerInfo == null;
            _listLoginItem[shown].Node.SetActive(true);
            _listLoginItem[shown].InitUI(player, isFree || player.Id == _hxPlayerInfo!.Id, isFree, shown, Choose);
            shown++;
        }
        foreach (var unused in _listLoginItem.Skip(shown))
            unused.Node.SetActive(false);
        _content.ChildAlign = shown < RowsInSight ? Align.Center : Align.Top;
        _scrollView.Horizontal = shown > RowsInSight;
    }

    void Choose(HxPlayerInfo player)
    {
        _hxPlayerInfo = player;
        ShowPlayers();
    }
}
