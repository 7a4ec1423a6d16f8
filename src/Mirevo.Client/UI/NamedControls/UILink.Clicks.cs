namespace Mirevo.Client.UI;

public partial class UILink
{
    /// <summary>
    /// Adds a click handler. If the template has disabled the button itself, clicks come from its <see cref="ButtonClickScale"/>
    /// instead.
    /// </summary>
    /// <param name="sound">Ignored: sounds are set in the template.</param>
    /// <param name="overrideMethod">Replaces all handlers previously added by code.</param>
    public void AddClickEvent(string name, Action call, bool sound = true, bool overrideMethod = false)
    {
        if (Get(name) is { } node)
            ClickOf(node, overrideMethod).Add(call);
        else
            Log.Error($"'{Node.Name}' has no child '{name}' to click on");
    }

    /// <summary>Called for each click on the row itself.</summary>
    /// <inheritdoc cref="AddClickEvent"/>
    public void SetClickEvent(Action call, bool sound = true) => ClickOf(Node, overrideMethod: false).Add(call);

    /// <inheritdoc cref="AddClickEvent"/>
    public void AddToggleClickEvent(string name, Action<bool> call, bool sound = true) => Get(name)?.Get<Toggle>()?.OnChanged.Add(call);

    static UiEvent ClickOf(Node node, bool overrideMethod)
    {
        var button = node.Get<Button>() ?? node.Add<Button>();
        var click = button.Interactable ? button.OnClick : node.GetOrAdd<ButtonClickScale>().onClick;
        if (overrideMethod)
            click.RemoveAll();
        return click;
    }
}
