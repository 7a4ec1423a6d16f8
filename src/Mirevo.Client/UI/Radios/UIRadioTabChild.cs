namespace Mirevo.Client.UI;

/// <summary>A radio button that looks like a tab.</summary>
public class UIRadioTabChild : UIRadioChild
{
    static readonly Color _chosen = Color.White, _other = new ByteColor(195, 205, 224);

    [Optional] public TextGraphic? textName;

    /// <summary>Shown or hidden by the code that sets up the tab.</summary>
    [Optional] public Node? fire, redPoint;

    public override void Init()
    {
        if (audio != null)
            audio.AudioName = "sound/ui/commontab";
    }

    public override void Active()
    {
        if (textName != null)
            textName.Color = _chosen;
    }

    public override void DisActive()
    {
        if (textName != null)
            textName.Color = _other;
    }

    public override void SetChildInfo(int index, object? param)
    {
        base.SetChildInfo(index, param);
        (parent as UIRadioTabGroup)?.a_SetInfoCB?.Invoke(this);
    }
}
