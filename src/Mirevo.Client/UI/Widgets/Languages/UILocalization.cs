namespace Mirevo.Client.UI;

/// <summary>Shows the text of a key on the text control of the same node, and updates it when the language changes.</summary>
public class UILocalization : Component
{
    public string _key = "";

    /// <summary>Prevents line breaks between words.</summary>
    public bool _NonBreakingSpace;

    object?[]? _params;
    Action<string>? _show;

    public string Key
    {
        get => _key;
        set
        {
            if (_key == value)
                return;
            _key = value;
            Refresh();
        }
    }

    /// <summary>Sets the key without refreshing the text.</summary>
    public void SetKeyV1(string key) => _key = key;

    /// <param name="pms">Values for the text's placeholders; null leaves them as they are.</param>
    public void SetParams(params object?[]? pms)
    {
        _params = pms;
        Refresh();
    }

    /// <inheritdoc cref="SetParams"/>
    public void SetParamsV1(params object?[]? pms) => SetParams(pms);

    public void Refresh() => _show?.Invoke(CurrentText());

    protected override void HookStart()
    {
        _show = FindTarget();
        Refresh();
        When(Localization.DataChgDlg, Refresh);
    }

    string CurrentText()
    {
        if (string.IsNullOrEmpty(_key))
            return "";
        var text = _params is null ? Localization.GetText(_key) : Localization.GetText(_key, _params);
        return _NonBreakingSpace ? Utility.NonBreakingSpace(text) : text;
    }

    Action<string>? FindTarget()
    {
        if (Get<Text>() is { } plain)
            return text => plain.Content = text;
        if (Get<SdfText3D>() is { } standing)
            return text => standing.Content = text;
        if (Get<ScrollText>() is { } scrolling)
            return scrolling.SetText;
        return Get<SdfText>() is { } sdf ? text => sdf.Content = text : null;
    }
}
