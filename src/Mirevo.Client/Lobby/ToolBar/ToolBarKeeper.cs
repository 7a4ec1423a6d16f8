namespace Mirevo.Client.Lobby;

/// <summary>Shows the tool bar as the window on screen wants it.</summary>
public sealed class ToolBarKeeper : Singleton<ToolBarKeeper>, IPlayerData
{
    BarAttribute? _current;

    public override void Initialize() => When(BarAttribute.Changed, Show);

    /// <summary>Whoever comes next has its own bar already when the window before it goes.</summary>
    void Show(BarAttribute bar, bool isThere)
    {
        if (!isThere && bar != _current)
            return;
        _current = isThere ? bar : null;
        if (isThere && bar is not { Parts: ToolBarShowType.None, Buttons: ToolBarShowType2.None })
            UIToolBar.OpenUI(bar.Parts, bar.Buttons, showSwitchBtn: bar.Parts == ToolBarShowType.All);
        else
            UIToolBar.IsVisable = false;
    }
}
