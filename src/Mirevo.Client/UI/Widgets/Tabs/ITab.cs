namespace Mirevo.Client.UI;

/// <summary>A button of a <see cref="TabRow{T}"/>.</summary>
public interface ITab
{
    /// <summary>Chosen.</summary>
    bool Active { get; set; }

    Button? Button { get; }
}
