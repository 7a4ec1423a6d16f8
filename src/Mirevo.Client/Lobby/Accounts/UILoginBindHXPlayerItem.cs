using System.Globalization;

namespace Mirevo.Client.Lobby;

/// <summary>One player to choose from.</summary>
public class UILoginBindHXPlayerItem : UILink
{
    public const string ResKey = "UI/Templates/Login/UILoginBindHXPlayerItem";

    HxPlayerInfo? _roleData;
    Action<HxPlayerInfo>? _clickCallback;
    UIHeadBoxItem? _headBoxItem;

    public void Choose()
    {
        if (_roleData != null && Get("imgSelect") is not { ActiveSelf: true })
            _clickCallback?.Invoke(_roleData);
    }

    /// <param name="isChoose">Shown in colour.</param>
    /// <param name="isSelect">Nobody is chosen yet.</param>
    public void InitUI(HxPlayerInfo role, bool isChoose, bool isSelect, int index, Action<HxPlayerInfo> onClick)
    {
        DoInitIfDont();
        (_roleData, _clickCallback) = (role, onClick);
        Get("imgSelect")?.SetActive(isChoose && !isSelect);
        Write("txtArea", Localization.GetText(index == 0 ? "DataInheritance_Choose_UIContent_2" : "DataInheritance_Choose_UIContent_3"));
        Write("txtRoleID", Localization.GetText("MainPlayer_24", role.Id));
        Write("txtRoleName", role.Name);
        Write("txtTTQCnt", Number(role.Diamond));
        Write("txtLv", Number(role.Level));
        Write("txtTGCnt", Number(role.Money));
        Write("txtBPLv", Number(role.PassportLevel));
        if (CupDataMgr.Instance.GetCupDataByScore(role.MMR) is { } cup)
        {
            Get<Image>("imgDanIcon").SetSpriteDynamic(cup.Icon2, isAutoSetNativeSize: true);
            Write("txtDan", Localization.GetCfgText(cup.Name));
        }
        if (_headBoxItem == null && Get("goHeadBoxParent") is { } parent)
        {
            _headBoxItem = UIBattleHelper.GetUIHeadBoxItem();
            _headBoxItem?.Node.ResetTransfrom(parent);
        }
        _headBoxItem?.InitUI(role.HeadPic, role.HeadPicFrame, null);
        foreach (var gray in Node.GetAllBelow<GrayGraphics>())
            gray.SetGray(!isChoose);
    }

    static string Number(uint value) => value.ToString(CultureInfo.InvariantCulture);

    void Write(string name, string text)
    {
        if (Get(name)?.Get<TextGraphic>() is { } label)
            label.Content = text;
    }
}
