namespace Mirevo.Client.Framework;

/// <summary>A window, for those who handle windows of all classes.</summary>
public interface IUIMenu
{
    bool IsPopup { get; }

    /// <summary>Lowest first; an empty place still takes a number of the order.</summary>
    Canvas?[] CanvasList { get; }

    void Close();

    /// <summary>A side panel has been attached.</summary>
    void OnAttach(object attachUI, object? param);
}
