namespace Mirevo.Client.Lobby;

/// <summary>One player to choose from.</summary>
public class UILoginBindHXPlayerItem : UILink
{
    public const string ResKey = "UI/Templates/Login/UILoginBindHXPlayerItem";

    [Authored] Node _imgSelect, _goHeadBoxParent;
    [Authored] Text _txtArea, _txtRoleID, _txtRoleName, _txtTTQCnt, _txtLv, _txtTGCnt, _txtBPLv, _txtDan;
    [Authored] Image _imgDanIcon;
    HxPlayerInfo? _roleData;
    Action<HxPlayerInfo>? _clickCallback;
    UIHeadBoxItem? _headBoxItem;

    public void Choose()
    {
        if (_roleData != null && !_imgSelect.ActiveSelf)
            _clickCallback?.Invoke(_roleData);
    }

    /// <param name="isChoose">Shown in colour.</param>
    /// <param name="isSelect">Nobody is chosen yet.</param>
    public void InitUI(HxPlayerInfo role, bool isChoose, bool isSelect, int index, Action<HxPlayerInfo> onClick)
    {
        DoInitIfDont();
        (_roleData, _clickCallback) = (role, onClick);
        _imgSelect.SetActive(isChoose && !isSelect);
        _txtArea.Content = Localization.GetText(index == 0 ? "DataInheritance_Choose_UIContent_2" : "DataInheritance_Choose_UIContent_3");
        _txtRoleID.Content = Localization.GetText("MainPlayer_24", role.Id);
        _txtRoleName.Content = role.Name;
        _txtTTQCnt.Content = Number(role.Diamond);
        _txtLv.Content = Number(role.Level);
        _txtTGCnt.Content = Number(role.Money);
        _txtBPLv.Content = Number(role.PassportLevel);
        if (CupDataMgr.Instance.GetCupDataByScore(role.MMR) is { } cup)
        {
            _imgDanIcon.SetSpriteDynamic(cup.Icon2, isAutoSetNativeSize: true);
            _txtDan.Content = Localization.GetCfgText(cup.Name);
        }
        UIHeadBoxItem.ShowAt(ref _headBoxItem, _goHeadBoxParent)?.InitUI(role.HeadPic, role.HeadPicFrame, null);
        foreach (var gray in Node.GetAllBelow<GrayGraphics>())
            gray.SetGray(!isChoose);
    }

    static string Number(uint value) => $"{value:N0}";
}
