namespace Mirevo.Client.UI;

/// <summary>A button in a <see cref="UIRadioGroup"/>.</summary>
public class UIRadioChild : Component
{
    /// <summary>Defaults to the nearest one above this node.</summary>
    [Optional] public UIRadioGroup? parent;

    /// <summary>Defaults to the one on this node.</summary>
    [Optional] public Button? btn;

    /// <inheritdoc cref="btn"/>
    [Optional] public ClickAudio? audio;

    /// <summary>Index in the group. −1 until the group sets it.</summary>
    [NotAuthored] public int index = -1;

    /// <summary>The value this button stands for.</summary>
    [NotAuthored] public object? param;

    public virtual void Init() { }

    /// <summary>Called when this button is selected.</summary>
    public virtual void Active() { }

    /// <summary>Called when another button is selected.</summary>
    public virtual void DisActive() { }

    public virtual void SetChildInfo(int index, object? param) => (this.index, this.param) = (index, param);

    public void OnClick()
    {
        if (parent != null)
            parent.OnClickChild(this);
    }

    protected override void HookWake()
    {
        if (parent == null)
            parent = GetAbove<UIRadioGroup>();
        if (parent != null)
            parent.Register(this);
        if (btn == null)
            btn = Get<Button>();
        if (btn != null)
            btn.OnClick.Add(OnClick);
        if (audio == null)
            audio = Get<ClickAudio>();
        if (audio != null)
            audio.AudioName = "sound/ui/general_tipspage";
        Init();
    }
}
