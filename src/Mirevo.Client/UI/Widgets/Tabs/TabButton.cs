namespace Mirevo.Client.UI;

/// <summary>A tab with two styles, selected and not selected.</summary>
public class TabButton : Component, ITab
{
    /// <summary>Visible while selected.</summary>
    public Node?[] ActiveNodes = [];

    /// <summary>Visible while not selected.</summary>
    public Node?[] DeactiveNodes = [];

    [Optional] public Image? Image;

    /// <summary>Resizes the image to fit its sprite.</summary>
    public bool TagNative;

    /// <summary>If there is no sprite for unselected tabs, the image is only visible while selected.</summary>
    [Optional] public Sprite? ActiveSprite, DeactiveSprite;

    [Optional] public TextGraphic? Text;

    public TextGraphic?[] Texts = [];

    public Color ActiveTxtColor = Color.White, DeactiveTxtColor = Color.Gray;

    public Color ActiveTxtOutlineColor = Color.White, DeactiveTxtOutlineColor = Color.Gray;

    public GraphicColorItem[] Gcs = [];

    /// <summary>Called when the tab is selected or deselected.</summary>
    public readonly Signal StateChgDlg = new();

    bool _active;

    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            Refresh();
            StateChgDlg.Invoke();
        }
    }

    public Button Button => Node.GetOrAdd<Button>();

    Button? ITab.Button => Button;

    protected override void HookWake()
    {
        _ = Button;
        Refresh();
    }

    void Refresh()
    {
        TabLook.Show(ActiveNodes, DeactiveNodes, _active);
        RefreshImage();
        Paint(Text);
        foreach (var text in Texts)
            Paint(text);
        foreach (var item in Gcs)
            if (item.Graphic != null)
                item.Graphic.Color = _active ? item.ColActive : item.ColDeactive;
    }

    void RefreshImage()
    {
        if (Image == null)
            return;
        if (DeactiveSprite != null)
            Image.Sprite = _active ? ActiveSprite : DeactiveSprite;
        else
        {
            Image.Color = Color.White.WithAlpha(_active ? 1 : 0);
            if (_active)
                Image.Sprite = ActiveSprite;
        }
        if (TagNative)
            Image.SetNativeSize();
    }

    void Paint(TextGraphic? text)
    {
        if (text == null)
            return;
        text.Color = _active ? ActiveTxtColor : DeactiveTxtColor;
        UIUtility.SetOutlineColor(text, _active ? ActiveTxtOutlineColor : DeactiveTxtOutlineColor);
    }

    /// <summary>Another graphic that changes its colour with the tab.</summary>
    [Authored]
    public class GraphicColorItem
    {
        [Optional] public Graphic? Graphic;

        public Color ColActive = Color.White, ColDeactive = Color.Gray;
    }
}
