namespace Mirevo.Client.Lobby;

/// <summary>Announces newly unlocked modes one after another. The last card flies to the mode selection.</summary>
[ResourceConfig("UI/Templates/Hall/ModeSelect/UIPopupModeUnlock")]
[Until(Stay.Screen)]
public class UIPopupModeUnlock : UIMenu<UIPopupModeUnlock>
{
    readonly List<UIUnlockModelItem> _uIUnlocks = [];
    [Authored] UIUnlockModelItem _uIUnlockModelItem;
    [Authored] Node _content, _txtTips;
    bool _isHide;

    static List<PVPMODE> Waiting => ModeMgr.Instance.UnlockMode;

    /// <summary>Opens if there are new modes, but not while the result of a match is shown.</summary>
    public static void ShowUI()
    {
        if (PvpStatusManager.Instance.pvpCombatSettlement != null || Waiting.Count == 0)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.SetShowView();
    }

    public void Continue()
    {
        if (_isHide)
            return;
        if (!UIHallMain.IsVisable)
            Close();
        else if (Waiting.Count > 0)
            SetShowView();
        else
            FlyAway();
    }

    protected override void OnInitialize()
    {
        _uIUnlockModelItem.Node.SetActive(false);
        When(BackKey.Pressed, Continue);
    }

    protected override void OnVisable() => When(SelfPlayerInfo.PlayerLevelChangeCallback, OnLevelChange);

    /// <summary>The list of modes has already been updated for the new level.</summary>
    void OnLevelChange(uint level)
    {
        if (level > 1 && Waiting.Count > 0)
            SetShowView();
    }

    void SetShowView()
    {
        _txtTips.SetActive(true);
        foreach (var old in _content.Children.ToArray())
            old.DestroyNow();
        _uIUnlocks.Clear();
        _isHide = false;
        if (Waiting.Count == 0)
            return;
        var card = _uIUnlockModelItem.Node.Copy(_content).Get<UIUnlockModelItem>()!;
        card.Node.SetActive(true);
        card.SetView(Waiting[0]);
        _uIUnlocks.Add(card);
        Waiting.RemoveAt(0);
    }

    void FlyAway()
    {
        _isHide = true;
        _txtTips.SetActive(false);
        if (UIHallMain.Instance.uiStartChess is not { } start)
        {
            Close();
            return;
        }
        var place = start.GetUnlockModePos(out var arrived);
        foreach (var card in _uIUnlocks)
            card.HideItemView(place, ReferenceEquals(card, _uIUnlocks[^1]) ? Close : null);
        arrived();
    }
}
