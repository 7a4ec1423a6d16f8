namespace Mirevo.Client.Render;

/// <summary>Gives other controls the look that goes with a toggle.</summary>
public class ToggleModifier : Component
{
    /// <summary>Empty for the one on this node.</summary>
    [Optional] public Toggle? Toggle;

    public SpriteChangeInfo[] Sprites = [];
    public ColorChangeInfo[] Colors = [];

    /// <summary>Shown while it is on, and while it is off.</summary>
    public Node[] OnNodes = [], OffNodes = [];

    [Authored]
    public class SpriteChangeInfo
    {
        [Optional] public Image? Img;
        [Optional] public Sprite? On, Off;
    }

    [Authored]
    public class ColorChangeInfo
    {
        [Optional] public Graphic? Graphic;
        public Color On = Color.White, Off = Color.Clear;
    }

    protected override void HookWake()
    {
        Toggle ??= Get<Toggle>();
        if (Toggle is not { } toggle)
            return;
        toggle.OnChanged.Add(OnToggleChange);
        AtEnd(() => toggle.OnChanged.Remove(OnToggleChange));
        OnToggleChange(toggle.IsOn);
    }

    void OnToggleChange(bool isOn)
    {
        foreach (var sprite in Sprites)
            sprite.Img?.Sprite = isOn ? sprite.On : sprite.Off;
        foreach (var color in Colors)
            color.Graphic?.Color = isOn ? color.On : color.Off;
        foreach (var node in OnNodes)
            node.SetActive(isOn);
        foreach (var node in OffNodes)
            node.SetActive(!isOn);
    }
}
