namespace Mirevo.Client.UI;

/// <summary>Common interface of all windows.</summary>
public interface IUIMenu
{
    bool IsPopup { get; }

    UntilAttribute Until { get; }

    /// <summary>Classes of the windows that this one closes with.</summary>
    IReadOnlyList<Type> Owners => [];

    /// <summary>Lowest first. Empty entries still use up an order number.</summary>
    Canvas?[] CanvasList { get; }

    void Close();

    /// <summary>Called when a side panel is attached.</summary>
    void OnAttach(object attachUI, object? param);
}
