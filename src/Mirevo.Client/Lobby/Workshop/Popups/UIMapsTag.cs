/*
 * Lets the player choose a group of maps and then one tag in it, and hands the tag to the library
 * on confirming. InitUI asks for the groups, and GetTagInfo builds their buttons when they arrive.
 * InitStrategyTagList fills the second list, again after each change of group. _curData and
 * _curStrategyTagData hold the choice that the buttons mark.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Chooses what the maps of the library have in common.</summary>
[ResourceConfig("UI/Templates/Hall/Workshop/UIMapsTag")]
public class UIMapsTag : UIClosableMenu<UIMapsTag>
{
    /// <summary>
    /// Id of the entry that stands for a whole group instead of one tag.
    /// </summary>
    const int AllMaps = -1;

    public ModeTagBtn btnModeTag;
    public StrategyTagBtn btnStrategyTag;

    readonly List<ModeTagBtn> _modeTagBtnList = [];
    readonly List<StrategyTagBtn> _strategyTagBtnList = [];
    WorkshopLibraryFilterTagData? _curData;
    WorkshopFilterStrategyTagData? _curStrategyTagData;

    /// <param name="tag">Chosen already; null for none.</param>
    public static void OpenUI(WorkshopFilterStrategyTagData? tag)
    {
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(tag);
    }

    public void InitUI(WorkshopFilterStrategyTagData? tag)
    {
        _curStrategyTagData = tag;
        WorkshopMgr.Instance.GetWorkshopLibraryFilterTagDatas(tags =>
        {
            // The answer may come after the window was closed.
            if (!IsDestroyed)
                GetTagInfo(tags);
        });
    }

    /// <summary>Also used by the samples, which have no catalogue.</summary>
    public void GetTagInfo(List<WorkshopLibraryFilterTagData> tagList)
    {
        if (tagList.Count == 0)
            return;
        // Reopens the group of the tag chosen before: a tag with ParentId 1 selects group 1.
        // Without a tag, or if its group is gone, the first one is taken.
        _curData = tagList.Find(group => group.ModeTagData.Id == _curStrategyTagData?.ParentId) ?? tagList[0];
        foreach (var group in tagList)
        {
            var button = (ModeTagBtn)btnModeTag.Clone()!;
            button.InitUI(group, _curData, ChangeModeTag);
            _modeTagBtnList.Add(button);
        }
        InitStrategyTagList();
    }

    public void OnConfirm()
    {
        // Nothing is chosen until the tags have arrived, unless OpenUI was given a tag; confirming
        // then only closes.
        if (_curStrategyTagData != null && UIHallMapsLibrary.HasInstance)
            UIHallMapsLibrary.Instance.RefreshData(_curStrategyTagData);
        Close();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Both are templates that only their clones show.
        btnModeTag.Node.SetActive(false);
        btnStrategyTag.Node.SetActive(false);
    }

    void InitStrategyTagList()
    {
        if (_curData == null)
            return;
        // Carries the group's id as ParentId, so that this choice still tells which group it
        // belongs to.
        WorkshopFilterStrategyTagData all = new() { Id = AllMaps, Name = Localization.GetText("Workshop_Select_WindowContent_3"),
            ParentId = _curData.ModeTagData.Id };
        // Fills in only a missing choice; a tag given to OpenUI stays.
        _curStrategyTagData ??= all;
        WorkshopFilterStrategyTagData[] tags = [all, .. _curData.StrategyTagDatas];
        _strategyTagBtnList.ShowFor(tags, btnStrategyTag, btnStrategyTag.Node.Parent!,
            (button, tag) => button.InitUI(tag, _curStrategyTagData, ChangeStrategyTag));
    }

    /// <summary>
    /// Drops the tag, which belongs to the old group, so that InitStrategyTagList falls back to the
    /// new group's entry for all.
    /// </summary>
    void ChangeModeTag(WorkshopLibraryFilterTagData data)
    {
        (_curData, _curStrategyTagData) = (data, null);
        foreach (var button in _modeTagBtnList)
            button.UpdateBtn(data);
        InitStrategyTagList();
    }

    void ChangeStrategyTag(WorkshopFilterStrategyTagData data)
    {
        _curStrategyTagData = data;
        foreach (var button in _strategyTagBtnList)
            button.UpdateBtn(data);
    }
}
