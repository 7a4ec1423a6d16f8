/*
 * The popup has two pages, selecting and confirming, and SetShowSelectOrConfirm switches between
 * them and redraws the list. ShowRoles opens it, a click on a row stores _curSelectRole, and
 * OnClickSelectConfirm shows that character on the second page. OnClickFinalConfirm checks the
 * typed word and sends the choice. Closing the selection logs out, as does a server answer.
 */
namespace Mirevo.Client.App;

/// <summary>Somebody with several characters keeps one of them. Typing a word makes sure that it is meant.</summary>
[ResourceConfig("UI/Templates/Login/UIHallRoleMergeSelect")]
[Until(Stay.Login)]
public class UIHallRoleMergeSelect : UIMenu<UIHallRoleMergeSelect>
{
    public Node goObjSelect, goObjConfirm;
    public UIRoleMergeItem roleMergeItem, FinalRole;
    public InputField ifConfirm;

    readonly List<UIRoleMergeItem> _roleItems = [];
    IReadOnlyList<MultiPlayer> _roleDatas = [];
    MultiPlayer? _curSelectRole;

    public static void ShowRoles(IReadOnlyList<MultiPlayer> roles)
    {
        ShowPopup();
        // The list is copied, so later changes by the caller don't affect the rows.
        if (HasInstance)
            Instance.SetShowData([.. roles]);
    }

    public static void OnClickCloseSelect() => OnlineState.ProcessLogout(false, true, false, false);

    public void OnClickSelectConfirm()
    {
        if (_curSelectRole == null)
        {
            UIPopupTips.ShowLocalized("RoleMerge_4");
            return;
        }
        // The null callback makes this a preview that can't be clicked.
        FinalRole.InitUI(_curSelectRole, null);
        SetShowSelectOrConfirm(false);
    }

    public void OnClickCloseConfirm() => SetShowSelectOrConfirm(true);

    public void OnClickFinalConfirm()
    {
        // Spaces around the word and its case don't matter. The selected role can't be null here,
        // since the second page opens only after OnClickSelectConfirm has checked it.
        if (ifConfirm.Text.Trim().Equals(Localization.GetText("RoleMerge_5"), StringComparison.CurrentCultureIgnoreCase))
            SelfPlayerInfo.ReqChooseRole(_curSelectRole!.Id, OnRspChooseRole);
        else
            UIPopupTips.ShowLocalized("RoleMerge_6");
    }

    /// <summary>
    /// The item is only the template for the rows, so it must not be visible itself.
    /// </summary>
    protected override void OnInitialize() => roleMergeItem.Node.SetActive(false);

    /// <summary>Whatever the answer, the next login says which character it is.</summary>
    static void OnRspChooseRole(CSTcpMsg? msg)
    {
        // Without any answer, msg is null and neither branch runs: the popup stays open and the
        // player can confirm again.
        if (msg?.Rsp.ErrCode is RESULT.Success or RESULT.NoMultiPlayer)
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("RoleMerge_7"),
                Localization.GetText("Common_Ok"), static _ => OnClickCloseSelect());
        else if (msg != null)
            OnClickCloseSelect();
    }

    void SetShowData(IReadOnlyList<MultiPlayer> roles)
    {
        (_roleDatas, _curSelectRole) = (roles, null);
        SetShowSelectOrConfirm(true);
    }

    void SetShowSelectOrConfirm(bool isSelecting)
    {
        goObjSelect.SetActive(isSelecting);
        goObjConfirm.SetActive(!isSelecting);
        // Emptied on every page change, so the word has to be typed again after going back.
        ifConfirm.Text = "";
        _roleItems.ShowFor(_roleDatas, roleMergeItem, roleMergeItem.Node.Parent!, (item, role) =>
        {
            item.InitUI(role, OnClickRole);
            // Has to follow InitUI, which switches the mark off.
            item.SetSelected(role == _curSelectRole);
        });
    }

    void OnClickRole(MultiPlayer role)
    {
        // Redrawing all rows moves the mark from the old row to the new one.
        _curSelectRole = role;
        SetShowSelectOrConfirm(true);
    }
}
