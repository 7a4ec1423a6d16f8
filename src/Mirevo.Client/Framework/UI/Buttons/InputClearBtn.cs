namespace Mirevo.Client.Framework;

/// <summary>A button that clears an input field. Hidden while the field is empty.</summary>
public class InputClearBtn : Component
{
    /// <summary>None means the nearest one from here upwards.</summary>
    [Optional] public InputField? Input;

    /// <summary>None means the first one below.</summary>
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
