/*
 * Shows cover, name and rule of one map variant. Init stores both ids, empties the texts and draws
 * what is known locally; BaseDataChanged brings later data to the same _RefreshUI.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A map with one of its variants. Follows the catalogue, which may answer later.</summary>
public class MapRuleView : UILink
{
    public UINetRawImage MapImg;
    public Text MapNameText, RuleText;

    int _mapId, _subModeId;
    string _cover = "";

    public override void Initialize() => When(WorkshopMgr.Instance.BaseDataChanged, _RefreshUI);

    public void Init(int mapId, int subModeId)
    {
        (_mapId, _subModeId) = (mapId, subModeId);
        (MapNameText.Content, RuleText.Content) = ("", "");
        if (WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(mapId, true) is { } map)
            _RefreshUI(map);
    }

    void _RefreshUI(WorkshopMapBaseData data)
    {
        // The event reports other maps too.
        if (data.Id != _mapId)
            return;
        // Remembers the last address, so that repeated updates don't load the same picture again.
        if (_cover != data.CoverImgUrl)
            MapCover.Show(MapImg, _cover = data.CoverImgUrl);
        // Without the variant the cover is shown, but the texts stay as they are.
        if (WorkshopUtility.GetSubModeDataById(data, _subModeId) is not { } variant)
            return;
        MapNameText.Content = WorkshopUtility.NameOf(data, _subModeId);
        RuleText.Content = variant.CustomGameRule;
    }
}
