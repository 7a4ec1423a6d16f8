/*
 * Fills one row from a MultiPlayer and passes clicks back to whoever called InitUI. InitUI can be
 * called again for another character; it replaces role and callback together and clears the
 * selection mark, so SetSelected has to come afterwards.
 */
namespace Mirevo.Client.App;

/// <summary>One of several characters, with what the player would keep.</summary>
public class UIRoleMergeItem : UILink
{
    public Text txtArea, txtLv, txtRoleID, txtRoleName, txtDan, txtTTQCnt, txtBPLv, txtTGCnt;
    public Node goHeadBoxParent, imgSelect;
    public Image imgDanIcon;

    UIHeadBoxItem? _headBoxItem;
    MultiPlayer? _roleData;
    Action<MultiPlayer>? _clickCallback;

    /// <param name="callback">Null if it can't be clicked.</param>
    public void InitUI(MultiPlayer role, Action<MultiPlayer>? callback)
    {
        DoInitIfDont();
        (_roleData, _clickCallback) = (role, callback);
        // RegionOf compares lower-case names, so the region is converted first.
        txtArea.Content = Localization.GetText(RegionOf(role.Region.ToLowerInvariant()));
        (txtRoleID.Content, txtRoleName.Content) = (Localization.GetText("MainPlayer_24", role.Id), role.Name);
        // If no cup matches the score, icon and rank name keep what they showed before.
        if (CupDataMgr.Instance.GetCupDataByScore(role.MMR) is { } cup)
        {
            imgDanIcon.SetSpriteDynamic(cup.Icon2);
            txtDan.Content = Localization.GetCfgText(cup.Name);
        }
        (txtTTQCnt.Content, txtTGCnt.Content) = ($"{role.Diamond:N0}", $"{role.Money:N0}");
        (txtLv.Content, txtBPLv.Content) = (Localization.GetText("Team_26", role.Level), $"{role.PassportLevel}");
        UIHeadBoxItem.ShowAt(ref _headBoxItem, goHeadBoxParent)?.InitUI(role.HeadPic, role.HeadPicFrame, null);
        imgSelect.SetActive(false);
    }

    public void SetSelected(bool isSelected) => imgSelect.SetActive(isSelected);

    /// <summary>
    /// The role is read only if there is a callback, and InitUI sets both together, so it isn't
    /// null here.
    /// </summary>
    public void OnClick() => _clickCallback?.Invoke(_roleData!);

    /// <summary>
    /// In the "vietnam" build "america" gives Latin_America, elsewhere Region_Servername_1. "asia"
    /// outside that build and unknown regions end at Region_Servername_2.
    /// </summary>
    static string RegionOf(string region) => (region, AppUtil.GetBuildChannelId() == "vietnam") switch
    {
        ("europe", _) => "Region_Servername_3",
        ("america", true) => "Latin_America",
        ("america", false) => "Region_Servername_1",
        ("asia", true) => "Southeast_Asia",
        _ => "Region_Servername_2",
    };
}
