namespace Mirevo.Client.UI;

/// <summary>A window that closes with the back key.</summary>
public abstract class UIClosableMenu<T> : UIMenu<T> where T : UIClosableMenu<T>
{
    protected override void OnInitialize() => When(BackKey.Pressed, Close);
}
