namespace Mirevo.Client.Lobby;

/// <summary>Shows a map. Lists use the same view for one map after the other, and fill it again whenever news of maps have come.</summary>
public abstract class MapItemBase : UILink
{
    /// <summary>New, top and hot.</summary>
    [Optional] public Node? imgTag1, imgTag2, imgTag3;

    /// <summary>The map's mode; its parent is the frame.</summary>
    [Optional] public Text? modeTxt;

    [Optional] public CollectBtn? CollectBtn;
    public ScrollText txt_scroll;

    protected int _mapId = -1;
    protected WorkshopMapBaseData? _curMapData;
    protected Action<int>? _clickAction;

    string _cover = "", _name = "";

    public override void Initialize()
    {
        _mapId = -1;
        modeTxt?.Node.Parent?.SetActive(false);
    }

    public void OpenMapDetails()
    {
        if (_mapId != -1)
            _clickAction?.Invoke(_mapId);
    }

    public void CheckTag(WorkshopMapTagInfo[] TagDatas, int poular)
    {
        imgTag1?.SetActive(poular == (int)TagType.New);
        imgTag2?.SetActive(poular == (int)TagType.Top);
        imgTag3?.SetActive(poular == (int)TagType.Hot);
        if (modeTxt == null)
            return;
        var mode = Array.FindLast(TagDatas, tag => tag.Type == WorkshopMapTagInfo.ModeType);
        modeTxt.Node.Parent?.SetActive(mode != null);
        modeTxt.Content = mode?.Name ?? "";
    }

    /// <summary>Loads nothing twice, and doesn't start a running name anew.</summary>
    protected void Take(WorkshopMapBaseData map, Action<int>? click, UINetRawImage cover)
    {
        (_curMapData, _mapId, _clickAction) = (map, map.Id, click);
        if (_cover != map.CoverImgUrl)
            MapCover.Show(cover, _cover = map.CoverImgUrl);
        ShowName(map.Name);
        CheckTag(map.TagDatas, map.Popular);
        CollectBtn?.InitUI(map.Id);
    }

    protected void ShowName(string name)
    {
        if (_name == name)
            return;
        _name = name;
        txt_scroll.SetText(Localization.CurrentLanguageType == LanguageType.Arabic ? TextFixer.getInstance.GetArabicStr(name) : name);
        txt_scroll.Focus(true);
    }
}
