/*
 * Switches nodes, text colour and frame colour between a selected and an unselected look. TabRow
 * sets Active on each of its tabs, and a changed value leads to Refresh.
 */
namespace Mirevo.Client.UI;

/// <summary>A tab of the second row.</summary>
public class TabButtonChildItem : Component, ITab
{
    /// <inheritdoc cref="TabButton.ActiveNodes"/>
    public Node?[] ActiveNodes = [];

    /// <inheritdoc cref="TabButton.DeactiveNodes"/>
    public Node?[] DeactiveNodes = [];

    [Optional] public Image? picFrame;

    /// <summary>Visible while selected.</summary>
    [Optional] public Node? goChoose;

    [Optional] public TextGraphic? Text;

    public Color ActiveTxtColor = Color.White, ActiveFrameColor = Color.White;

    public Color DeactiveTxtColor = Color.Gray, DeactiveFrameColor = Color.Gray;

    bool _active;

    public bool Active
    {
        get => _active;
        set
        {
            // TabRow assigns all tabs on every refresh, so unchanged ones stop here.
            if (_active == value)
                return;
            _active = value;
            Refresh();
        }
    }

    /// <summary>
    /// Prefers a button on this node to one below it. If null, TabRow attaches no click handler.
    /// </summary>
    public Button? Button => Get<Button>() ?? GetBelow<Button>();

    /// <summary>
    /// Applies the initial look, since setting Active to false on a new tab changes nothing.
    /// </summary>
    protected override void HookWake() => Refresh();

    void Refresh()
    {
        TabLook.Show(ActiveNodes, DeactiveNodes, _active);
        if (Text != null)
            Text.Color = _active ? ActiveTxtColor : DeactiveTxtColor;
        if (picFrame != null)
            picFrame.Color = _active ? ActiveFrameColor : DeactiveFrameColor;
        goChoose?.SetActive(_active);
    }
}
