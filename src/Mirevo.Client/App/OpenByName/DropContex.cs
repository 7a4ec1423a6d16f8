namespace Mirevo.Client.App;

/// <summary>An entry of the tool bar's menu.</summary>
public class DropContex
{
    public string icon = "";

    /// <summary>Class of the window that it opens.</summary>
    public string uiName = "";
    public bool isChoose;
}
