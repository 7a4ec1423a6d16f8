namespace Mirevo.Client.Popups;

/// <summary>
/// A title and lines of text to read and close: the rules behind the question marks. Links are taken out of the lines and listed
/// below them.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIPopupRules"), AutoCreateSingleton]
public class UIPopupRules : UIClosableMenu<UIPopupRules>
{
    const int FontSize = 22, MostLines = 100;
    const string WideSpace = "\u3000";

    readonly List<RuleContentItem> listItem = [];
    readonly List<UIUrlItem> listUIUrlItem = [];

    Text textTitle;

    /// <summary>The first line and the first link; the others are copies.</summary>
    RuleContentItem textItem;
    UIUrlItem uIUrlItem;

    Node? goCloseBtn;
    ColumnLayout layoutGroup;
    Action? _OnCloseCallback;

    /// <param name="needHideCloseBtn">Changes nothing: everything here can be closed.</param>
    /// <param name="OnCloseCallback">Runs when the player has closed it, but not for the Back key.</param>
    /// <param name="tips">One line each; empty ones are left out.</param>
    public static void Show(string? title, bool needHideCloseBtn = false, Action? OnCloseCallback = null, params string?[]? tips) =>
        Instance?.InitUI(title, false, OnCloseCallback, tips);

    /// <param name="isShowBg">Each line lies on a sheet of its own.</param>
    /// <param name="interval">Between two lines, also of what is shown later while the window is open.</param>
    /// <inheritdoc cref="Show"/>
    public static void ShowSpecial(string? title, bool needHideCloseBtn = false, Action? OnCloseCallback = null,
        int fontsSize = FontSize, bool isShowBg = true, float interval = 14, params string?[]? tips)
    {
        if (Instance is not { } window)
            return;
        window.layoutGroup.Spacing = interval;
        window.InitUI(title, false, OnCloseCallback, tips);
        window.listItem.ForEach(item => item.ShowUI(isShowBg, fontsSize));
    }

    /// <param name="prefix">Of the keys prefix_0, prefix_1 and so on. Nothing opens when there are none.</param>
    /// <inheritdoc cref="Show"/>
    public static void ShowLocalized(string? title, string prefix, bool needHideCloseBtn = false, Action? OnCloseCallback = null)
    {
        var tips = new List<string>();
        Localization.QueryTextByPrefix(prefix, tips, ignoreEmpty: true, MostLines);
        if (tips.Count > 0)
            Show(title, needHideCloseBtn, OnCloseCallback, [.. tips]);
    }

    /// <inheritdoc cref="Show"/>
    public void InitUI(string? title, bool needHideCloseBtn, Action? OnCloseCallback, string?[]? tips)
    {
        _OnCloseCallback = OnCloseCallback;
        textTitle.Content = title ?? "";
        var links = new List<string>();
        var lines = 0;
        foreach (var tip in tips ?? [])
        {
            if (string.IsNullOrEmpty(tip))
                continue;
            var text = Utility.GetUrl(tip, out List<string> found, remove: true)!.Replace("  ", WideSpace);
            links.AddRange(found);
            if (text != "")
                At(listItem, lines++).InitUI(text);
        }
        for (var i = 0; i < links.Count; i++)
            At(listUIUrlItem, i).InitUI(links[i]);
        HideFrom(listItem, lines);
        HideFrom(listUIUrlItem, links.Count);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var link = Get<UILink>()!;
        textTitle = link.Get<Text>("textTitle")!;
        textItem = link.GetComponent<RuleContentItem>("RuleContentItem")!;
        uIUrlItem = link.GetComponent<UIUrlItem>("UIUrlItem")!;
        goCloseBtn = link.Get("BtnClose");
        layoutGroup = link.Get<ColumnLayout>("Content")!;
        listItem.Add(textItem);
        listUIUrlItem.Add(uIUrlItem);
        textItem.Node.SetActive(false);
        uIUrlItem.Node.SetActive(false);
        link.AddClickEvent("BtnClose", OnClose);
        link.AddClickEvent("grayBg", OnClose);
    }

    /// <summary>The entry at that place, shown; one more copy of the first when they don't reach so far.</summary>
    static T At<T>(List<T> entries, int index) where T : UILink
    {
        if (index == entries.Count)
            entries.Add((T)entries[0].Clone()!);
        entries[index].Node.SetActive(true);
        return entries[index];
    }

    static void HideFrom<T>(List<T> entries, int index) where T : UILink
    {
        for (; index < entries.Count; index++)
            entries[index].Node.SetActive(false);
    }

    void OnClose()
    {
        Close();
        var told = _OnCloseCallback;
        _OnCloseCallback = null;
        told?.Invoke();
    }
}
