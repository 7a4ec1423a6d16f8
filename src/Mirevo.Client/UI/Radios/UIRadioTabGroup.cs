namespace Mirevo.Client.UI;

/// <summary>A radio group of tabs.</summary>
public class UIRadioTabGroup : UIRadioGroup
{
    /// <summary>How much larger the bar is than a tab.</summary>
    static readonly Vector2 _border = new(4);

    /// <summary>The bar jumps instead of sliding.</summary>
    public bool isImmediately = true;

    public Action<UIRadioTabChild?>? a_ClickCB;
    public Action<UIRadioTabChild>? a_SetInfoCB;
    public Action<UIRadioTabGroup>? a_SetFromatCB;

    /// <param name="clickCB">Called when a tab is selected.</param>
    /// <param name="setInfoCB">Sets up a tab.</param>
    /// <param name="setFromatCB">Arranges the group before the tabs are created.</param>
    public virtual void RefreshGroup(object?[]? param, Action<UIRadioTabChild?>? clickCB, Action<UIRadioTabChild>? setInfoCB,
        Action<UIRadioTabGroup>? setFromatCB)
    {
        if (param is not { Length: > 0 })
            return;
        (a_ClickCB, a_SetInfoCB, a_SetFromatCB) = (clickCB, setInfoCB, setFromatCB);
        Init();
        Initbg(param.Length);
        InitSlider(param.Length);
        setFromatCB?.Invoke(this);
        MakeChildren(param);
    }

    protected override void DoSliderAct(UIRadioChild child)
    {
        StartSlider(child, isImmediately);
        a_ClickCB?.Invoke(child as UIRadioTabChild);
    }

    protected override void Initbg(int count)
    {
        base.Initbg(count);
        if (parentBg != null && parentRoot != null && !IsStretched(parentBg))
            parentBg.LocalPosition = parentRoot.LocalPosition;
    }

    protected override void InitSlider(int count)
    {
        base.InitSlider(count);
        if (MoveItem.slider is not { } slider)
            return;
        slider.SizeDelta += _border;
        slider.LocalScale = Vector3.One;
    }
}
