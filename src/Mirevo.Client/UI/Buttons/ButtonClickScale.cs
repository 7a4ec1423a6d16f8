namespace Mirevo.Client.UI;

/// <summary>Shrinks a control while pressed. The click is raised after it has returned to its normal size.</summary>
public class ButtonClickScale : Component, IPointerDown, IPointerUp, IPointerClick, IPointerExit
{
    const float MinAlpha = .1f;

    /// <summary>The node to scale. Defaults to this node.</summary>
    [Optional] public Node? Root;

    public float TargrtScale = .9f;

    /// <summary>Ignores presses on transparent parts of the image.</summary>
    public bool AlphaHit;

    /// <summary>Draws it above its siblings while pressed.</summary>
    public bool AsLastSibling;

    public float _dur = .15f;
    public UiEvent m_onClick = new();

    Node? _tmpTra;
    Vector3 _selfScale = Vector3.One, _downScale = Vector3.One;
    int _idx;
    bool _isDown;

    public UiEvent onClick => m_onClick;

    /// <param name="factor">0.1 to 2 times the normal size.</param>
    public void UpdateDownScale(float factor) => _downScale = _selfScale * Math.Clamp(factor, .1f, 2);

    public void OnPointerDown(PointerEvent? pointer = null)
    {
        if (_tmpTra == null)
            return;
        _isDown = true;
        Tween.KillAll(_tmpTra);
        _tmpTra.LocalScale = _selfScale;
        Tween.Scale(_tmpTra, _downScale, _dur).SetEase(Ease.OutCubic);
        if (AsLastSibling)
            _tmpTra.SetLast();
    }

    /// <summary>Does nothing: the click or exit that follows releases the button.</summary>
    public void OnPointerUp(PointerEvent? pointer = null) { }

    public void OnPointerClick(PointerEvent? pointer = null) => Release(isClick: true);

    public void OnPointerExit(PointerEvent? pointer = null)
    {
        if (_isDown) // clicks are also followed by an exit, which must not undo them
            Release(isClick: false);
    }

    protected override void HookStart()
    {
        _tmpTra = Root == null ? Node : Root;
        _selfScale = _tmpTra.LocalScale;
        _downScale = _selfScale * TargrtScale;
        _idx = _tmpTra.SiblingIndex;
        if (AlphaHit && Get<Image>() is { } image)
            image.AlphaHitMinimum = MinAlpha;
    }

    protected override void HookDisable()
    {
        if (_tmpTra != null)
            _tmpTra.LocalScale = _selfScale;
    }

    void Release(bool isClick)
    {
        _isDown = false;
        if (_tmpTra is not { } node || node == null)
            return;
        Tween.KillAll(node);
        Tween.Scale(node, _selfScale, _dur).SetEase(Ease.OutBack).OnComplete(() =>
        {
            if (AsLastSibling)
                node.SiblingIndex = _idx;
            if (isClick)
                m_onClick.Invoke();
            node.LocalScale = _selfScale;
        });
    }
}
