namespace Mirevo.Client.App;

/// <summary>
/// Shows a title and several paragraphs, such as the rules behind question marks. Links are removed from the text and listed
/// below it.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIPopupRules"), AutoCreateSingleton]
public class UIPopupRules : UIClosableMenu<UIPopupRules>
{
    const int FontSize = 22, MostLines = 100;
    const string WideSpace = "\u3000";

    readonly List<RuleContentItem> _listItem = [];
    readonly List<UIUrlItem> _listUIUrlItem = [];

    [Authored] Text _textTitle;

    /// <summary>Templates of the paragraphs and links.</summary>
    [Authored] RuleContentItem _ruleContentItem;
    [Authored] UIUrlItem _uIUrlItem;

    [Authored] ColumnLayout _content;
    Action? _onCloseCallback;

    /// <param name="needHideCloseBtn">Ignored: the window can always be closed.</param>
    /// <param name="OnCloseCallback">Called when the player closes it, except with the back key.</param>
    /// <param name="tips">The paragraphs. Empty ones are skipped.</param>
    public static void Show(string? title, bool needHideCloseBtn = false, Action? OnCloseCallback = null, params string?[]? tips) =>
        Instance?.InitUI(title, false, OnCloseCallback, tips);

    /// <param name="isShowBg">Gives each paragraph its own background.</param>
    /// <param name="interval">Space between paragraphs, kept as long as the window is open.</param>
    /// <inheritdoc cref="Show"/>
    public static void ShowSpecial(string? title, bool needHideCloseBtn = false, Action? OnCloseCallback = null,
        int fontsSize = FontSize, bool isShowBg = true, float interval = 14, params string?[]? tips)
    {
        if (Instance is not { } window)
            return;
        window._content.Spacing = interval;
        window.InitUI(title, false, OnCloseCallback, tips);
        window._listItem.ForEach(item => item.ShowUI(isShowBg, fontsSize));
    }

    /// <param name="prefix">Shows the texts prefix_0, prefix_1 and so on. Doesn't open if there are none.</param>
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
        _onCloseCallback = OnCloseCallback;
        _textTitle.Content = title ?? "";
        var links = new List<string>();
        var lines = 0;
        foreach (var tip in tips ?? [])
        {
            if (string.IsNullOrEmpty(tip))
                continue;
            var text = Utility.GetUrl(tip, out List<string> found, remove: true)!.Replace("  ", WideSpace);
            links.AddRange(found);
            if (text != "")
                At(_listItem, lines++).InitUI(text);
        }
        for (var i = 0; i < links.Count; i++)
            At(_listUIUrlItem, i).InitUI(links[i]);
        HideFrom(_listItem, lines);
        HideFrom(_listUIUrlItem, links.Count);
    }

    public void OnClose()
    {
        Close();
        var told = _onCloseCallback;
        _onCloseCallback = null;
        told?.Invoke();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        _listItem.Add(_ruleContentItem);
        _listUIUrlItem.Add(_uIUrlItem);
        _ruleContentItem.Node.SetActive(false);
        _uIUrlItem.Node.SetActive(false);
    }

    /// <summary>Shows and returns the entry at an index, copying the first one if necessary.</summary>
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
}
