namespace Mirevo.Client.UI;

/// <summary>Base of popups with a short list of options. A choice takes effect immediately.</summary>
public abstract class UIPopupChoices<T> : UIMenu<T> where T : UIPopupChoices<T>
{
    const string TextName = "Text", MarkName = "Mark";

    /// <summary>Template of the rows: a button with a text and a mark for the selected one.</summary>
    public Node OnceItem;

    /// <summary>Text colours: normal, then selected.</summary>
    public Color[] Cols = [];

    readonly List<Text> _txtItems = [];
    int _curIdx = -1;

    /// <summary>Called after the choice has changed.</summary>
    protected Action? Chosen { get; private set; }

    public static void Show(Action? callback)
    {
        ShowPopup();
        if (HasInstance)
            Instance.Chosen = callback;
    }

    protected void AddRow(string text, bool isCurrent)
    {
        var index = _txtItems.Count;
        if (isCurrent)
            _curIdx = index;
        var row = OnceItem.Copy(OnceItem.Parent);
        (row.Name, row.LocalScale) = ($"{index}", Vector3.One);
        row.SetActive(true);
        var label = row.Find(TextName)!.Get<Text>()!;
        label.Content = text;
        _txtItems.Add(label);
        row.Get<Button>()!.OnClick.Add(() =>
        {
            _curIdx = index;
            RefreshContent();
            Choose(index);
            Chosen?.Invoke();
        });
    }

    protected void RefreshContent()
    {
        for (var i = 0; i < _txtItems.Count; i++)
        {
            _txtItems[i].Color = Cols[i == _curIdx ? 1 : 0];
            _txtItems[i].Node.Parent!.Find(MarkName)?.SetActive(i == _curIdx);
        }
    }

    protected abstract void Choose(int index);
}
