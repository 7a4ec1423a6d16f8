namespace Mirevo.Client.Lobby;

/// <summary>What a new room will play. The rules stand on the back of the card.</summary>
public abstract class RoomModeCard : UILink
{
    public Text TxtModeName, DesText, TxtRuleModeName, TxtRuleModeDes;
    public Node PnlCountent1, PnlCountent2, BtnTips;

    /// <summary>Shows the rules on the back, or the front again.</summary>
    public void SwitchRule()
    {
        var isFront = PnlCountent1.ActiveSelf;
        PnlCountent1.SetActive(!isFront);
        PnlCountent2.SetActive(isFront);
    }

    protected void Show(string name, string description, string rules)
    {
        (TxtModeName.Content, TxtRuleModeName.Content) = (name, name);
        (DesText.Content, TxtRuleModeDes.Content) = (description, rules);
        BtnTips.SetActive(rules != "");
    }
}

/// <summary>A mode of the game.</summary>
public class UICreateRoomSelectModeItem : RoomModeCard
{
    public Image ImgBG;

    public void SetModeItem(PVPMODE mode)
    {
        ImgBG.SetSpriteDynamic(UISelectModeGameItem.PictureOf(mode));
        Show(CfgDataMgr.Instance.GetModeName(mode), UISelectModeGameItem.DescriptionOf(mode), ModeMgr.RulesOf(mode));
    }
}

/// <summary>A variant of a player's map.</summary>
public class UICreateRoomWorkshopModeItem : RoomModeCard
{
    public UINetRawImage ImgRank;

    /// <summary>The catalogue may tell only later what the map is called.</summary>
    public void SetModeItem(int mapId, int subModeId)
    {
        var map = WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(mapId, false);
        var variant = WorkshopUtility.GetSubModeDataById(map, subModeId);
        MapCover.Show(ImgRank, map.BaseData.CoverImgUrl);
        var intro = map.LocalizationIntroContentStr;
        Show(WorkshopUtility.NameOf(map.BaseData, subModeId), intro == WorkshopMapDetailData.Missing ? "" : intro,
            variant?.CustomGameRule ?? "");
    }
}
