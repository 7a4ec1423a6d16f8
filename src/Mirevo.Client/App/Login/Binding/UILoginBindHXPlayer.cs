/*
 * Lists the players found by the activity in UILoginBindHXFind and sends the player's choice back
 * to it. ShowPlayers redraws the whole list, both when the window appears and after each choice,
 * and reuses the row objects it already has. Nothing is sent until Confirm finds a chosen player.
 */
namespace Mirevo.Client.App;

/// <summary>Chooses which of the found players the account keeps.</summary>
[ResourceConfig("UI/Templates/Login/UILoginBindHXPlayer")]
public class UILoginBindHXPlayer : UIMenu<UILoginBindHXPlayer>
{
    /// <summary>With more rows than this the list scrolls.</summary>
    const int RowsInSight = 2;

    readonly List<UILoginBindHXPlayerItem> listLoginItem = [];
    ScrollView? scrollRect;
    GridLayout? gridLayout;
    /// <summary>
    /// The chosen player; null until a row is picked.
    /// </summary>
    HxPlayerInfo? hxPlayerInfo;

    public static void OpenUI(object? arg = null)
    {
        // The window is entered through a state of the hall, so that closing it can go back to the
        // state before.
        if (UILoginBindHXFind.Activity != null)
            HallState.Instance.Fsm.EnterState(LoginBindHXChooseState.Name, arg);
        else
            DebugLogger.LogError("The server has not opened the activity that links players of the platform.");
    }

    protected override void OnInitialize()
    {
        var links = Get<UILink>()!;
        (scrollRect, gridLayout) = (links.Get<ScrollView>("ScrollView"), links.Get<GridLayout>("Content"));
        links.AddClickEvent("BtnConfirm", Confirm);
        links.AddClickEvent("btnClose", () =>
        {
            HallState.Instance.Fsm.GoBack();
            Close();
        });
    }

    protected override void OnVisable() => ShowPlayers();

    void ShowPlayers()
    {
        if (gridLayout == null || scrollRect == null)
            return;
        var shown = 0;
        foreach (var player in UILoginBindHXFind.Activity?.listPlayer ?? [])
        {
            // Rows are taken from the pool only when there are more players than rows so far.
            if (shown == listLoginItem.Count)
            {
                // If the pool yields no row, the list ends with those already shown.
                if (SceneObjectPoolMgr.Alloc(UILoginBindHXPlayerItem.ResKey)?.Get<UILoginBindHXPlayerItem>() is not { } item)
                    break;
                item.Node.ResetTransfrom(gridLayout.Node);
                listLoginItem.Add(item);
            }
            // Before a choice all rows get true for both flags; afterwards only the row with the
            // chosen Id gets true for the first.
            var isFree = hxPlayerInfo == null;
            listLoginItem[shown].Node.SetActive(true);
            listLoginItem[shown].InitUI(player, isFree || player.Id == hxPlayerInfo!.Id, isFree, shown, Choose);
            shown++;
        }
        // Rows left from a longer list are hidden and kept for later.
        foreach (var unused in listLoginItem.Skip(shown))
            unused.Node.SetActive(false);
        // One row is centred; two start at the top without scrolling; three start at the top and
        // scroll.
        gridLayout.ChildAlign = shown < RowsInSight ? Align.Center : Align.Top;
        scrollRect.Horizontal = shown > RowsInSight;
    }

    void Choose(HxPlayerInfo player)
    {
        hxPlayerInfo = player;
        ShowPlayers();
    }

    void Confirm()
    {
        if (hxPlayerInfo == null)
            UIPopupTips.ShowLocalized("DataInheritance_Error_WindowContent_1");
        else
            UILoginBindHXFind.Activity?.OnReqChooseHXPlayer(hxPlayerInfo.IsHxPlayer);
    }
}
