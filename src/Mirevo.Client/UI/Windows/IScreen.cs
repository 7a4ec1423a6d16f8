namespace Mirevo.Client.UI;

/// <summary>A window that can be a screen of the lobby.</summary>
public interface IScreen<T> where T : UIMenu<T>, IScreen<T>
{
    /// <summary>Opens the window or shows it again. Windows that need <paramref name="arg"/> have their own.</summary>
    static virtual void ShowUI(object? arg) => UIMenu<T>.ShowPopup();
}
