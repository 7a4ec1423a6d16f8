namespace Mirevo.Client.UI;

/// <summary>Lets a text grow with its content up to a maximum size. Longer texts get a smaller font.</summary>
public class TextSizeFitter : Component
{
    public float MaxWidth = 100;

    /// <summary>Maximum height.</summary>
    public float MaxHeight = 50;

    /// <summary>Updates the parent's layout immediately instead of before the next frame is drawn.</summary>
    public bool RefreshParentLayout;

    TextGraphic? _txtCpn;
    SizeFitter? _sizeFitter;

    /// <summary>Call this after changing the text.</summary>
    public void Refresh()
    {
        if (_txtCpn == null)
            FindParts();
        if (_txtCpn == null)
            return;
        var isTooWide = _txtCpn.PreferredWidth > MaxWidth;
        if (_sizeFitter != null)
            _sizeFitter.Enabled = !isTooWide;
        if (isTooWide)
        {
            RectNode.SetSize(new Vector2(MaxWidth, MaxHeight));
            _txtCpn.BestFit = true;
        }
        else if (_sizeFitter != null)
        {
            _sizeFitter.Apply(Axis.Horizontal);
            _sizeFitter.Apply(Axis.Vertical);
        }
        if (RefreshParentLayout && Node.Parent is RectNode parent && parent.Get<LayoutGroup>() is not null)
            Layout.Now(parent);
    }

    protected override void HookWake() => FindParts();

    protected override void HookEnable() => Refresh();

    protected override void HookStart() => Refresh();

    void FindParts()
    {
        (_txtCpn, _sizeFitter) = (Get<TextGraphic>(), Get<SizeFitter>());
        if (_txtCpn == null)
            return;
        _txtCpn.BestFit = false;
        _txtCpn.BestFitMax = _txtCpn.FontSize; // the font can get smaller, but never larger
    }
}
