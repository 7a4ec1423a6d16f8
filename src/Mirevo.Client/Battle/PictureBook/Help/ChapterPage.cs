namespace Mirevo.Client.Battle;

/// <summary>Base of pages with chapters at the left. Texts separate their parts by "|"; the first part is the title.</summary>
public abstract class ChapterPage<T> : BookPage<T> where T : ChapterPage<T>
{
    const float ScrollSpeed = 4;

    /// <summary>Pattern of a chapter.</summary>
    public BookChapter BookChapter;
    public RectNode Chapters;
    public ScrollView Titles;

    readonly List<BookChapter> _buttons = [];

    /// <summary>Texts of the chapters, by their numbers.</summary>
    protected SortedList<int, string[]> Known { get; } = [];

    protected int Chosen { get; private set; }

    protected abstract string Key { get; }

    protected abstract int Most { get; }

    public override void OnTemplateWake() => BookChapter.Node.SetActive(false);

    /// <param name="arg">Number of a chapter. Without one, the latest.</param>
    public override void InitUI(object? arg = null)
    {
        Known.Clear();
        for (var number = 0; number < Most; number++)
            if (Localization.GetText(Key + number) is { Length: > 0 } text && !text.Contains(Key))
                Known.Add(number, text.Split('|'));
        Choose(arg is int chapter ? chapter : Chosen);
    }

    /// <summary>From the last one to the first.</summary>
    public void OnStep(int way)
    {
        if (Known.Count > 0)
            Choose(Known.Keys[(Known.IndexOfKey(Chosen) + way + Known.Count) % Known.Count]);
    }

    protected abstract void Show(string[] chapter);

    void Choose(int number)
    {
        if (Known.Count == 0)
            return;
        Chosen = Known.ContainsKey(number) ? number : Known.Keys[0];
        _buttons.ShowFor(Known.Keys.ToList(), BookChapter, Chapters, (button, chapter) =>
            button.InitUI(Known[chapter][0], chapter == Chosen, () => Choose(chapter)));
        Layout.Now(Chapters);
        ScrollRectExtension.DragTargetToViewPort(Titles, _buttons[Known.IndexOfKey(Chosen)].RectNode, null, ScrollSpeed);
        Show(Known[Chosen]);
    }
}
