namespace Mirevo.Client.Economy;

/// <summary>What windows ask.</summary>
public partial class ActivityManager
{
    const string SourcesKey = "UpdateFunSkinData";

    /// <summary>Milliseconds until the places where things can be earned are looked at again.</summary>
    const float SourcesInterval = 60_000;

    /// <summary>Whether something waits on a page of <see cref="UIHallActivity"/>.</summary>
    public bool GetActivityRedPoint
    {
        get
        {
            if (Util.OperateCD.IsOperate(SourcesKey, SourcesInterval))
                All().ForEach(static activity => activity.UpdateFunSkinData(remove: false));
            return GetPageActivity(ActivityKind.WELFARE)
                .Exists(activity => activity.Ref != null && activity.AttachType != 0 && activity.CheckRedPoint());
        }
    }

    /// <summary>The first visible activity of a type. Windows call this often.</summary>
    public CActivity? GetFromAT(int atType)
    {
        if (_dicATType.TryGetValue(atType, out var places))
            foreach (var place in places)
                if (_allActItem[place] is { IsShow: true } activity)
                    return activity;
        return null;
    }

    /// <summary>The first activity of a type, even if it isn't visible.</summary>
    public CActivity? GetFromATLoginBindHXPlayer(int atType) =>
        _dicATType.GetValueOrDefault(atType) is [var first, ..] ? _allActItem[first] : null;

    /// <summary>The visible activities of a type, in the order of their tabs.</summary>
    /// <param name="atType">0 for all.</param>
    public List<CActivity> GetAllFromAT(int atType) =>
        [.. All().Where(activity => (atType < 1 || activity.ATType == atType) && activity.IsShow)
            .OrderBy(static activity => activity.OrderId)];

    /// <summary>A visible activity by the number of its row.</summary>
    public CActivity? GetCActivityByGroupId(int atType, uint groupId) => GetAllFromAT(atType).Find(activity => activity.Ref?.Id == groupId);

    /// <summary>The visible activities of a window, in the order of their tabs.</summary>
    /// <param name="pageType">One of <see cref="ActivityKind"/>.</param>
    public List<CActivity> GetPageActivity(int pageType) => GetAllFromAT(0).FindAll(activity => activity.Kind == pageType);

    public bool CheckActByTypeByShow(int aTType) => GetFromAT(aTType) != null;

    public bool CheckActByTypeByShow2(int aTType) => GetAllFromAT(aTType).Exists(static activity => activity.IsShow2);

    public bool ChecRedPointShowByPageType(int pageType) => GetPageActivity(pageType).Exists(static activity => activity.CheckRedPoint());

    public bool CheckActivityRedPointShowByATType(int aTType) => GetAllFromAT(aTType).Exists(static activity => activity.CheckRedPoint());

    /// <summary>The page with a name in <see cref="AttachTab"/>; 0 if there is none.</summary>
    public static uint GetAttachIdByUiName(string uiName) => typeof(AttachTab).GetField(uiName)?.GetRawConstantValue() is uint id ? id : 0;

    /// <summary>The player has found a window, which can be a task.</summary>
    public void SkipInterface(string interfaceId, uint tabId)
    {
        if (GetAttachIdByUiName(interfaceId) is not 0 and var id)
            SkipInterface(id, tabId);
    }

    public void SkipInterface(uint interfaceId, uint tabId) =>
        Hall.Ask(new CSReqSkipInterface { InterfaceId = interfaceId, TapId = tabId }, quiet: true);
}
