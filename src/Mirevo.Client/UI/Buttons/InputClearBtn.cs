namespace Mirevo.Client.UI;

/// <summary>A button that clears an input field. Hidden while the field is empty.</summary>
public class InputClearBtn : Component
{
    /// <summary>Defaults to the one on this node or the nearest parent.</summary>
    [Optional] public InputField? Input;

    /// <summary>Defaults to the first one below this node.</summary>
    [Optional] public Button? Btn;

    protected override void HookWake()
    {
        if (Input == null)
            Input = GetAbove<InputField>();
        if (Btn == null)
            Btn = GetBelow<Button>(includeInactive: true);
        if (Btn == null)
            return;
        Btn.OnClick.Add(Clear);
        Btn.Node.SetActive(false);
    }

    protected override void HookLateUpdate()
    {
        if (Input != null && Btn != null)
            Btn.Node.SetActive(Input.Text.Length > 0);
    }

    void Clear()
    {
        if (Input == null)
            return;
        Input.Text = "";
        Input.OnEndEdit.Invoke("");
    }
}
