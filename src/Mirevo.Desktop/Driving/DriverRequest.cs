using System.Text.Json.Serialization;
using Mirevo.Engine;

namespace Mirevo.Desktop;

[JsonConverter(typeof(JsonStringEnumConverter<DriverAct>))]
enum DriverAct
{
    /// <summary>Finds what the player sees by name, path or text; all controls without one.</summary>
    Look,
    /// <summary>Finds texts that can't be read well.</summary>
    CheckTexts,
    /// <summary>The left mouse button, at a place of the window.</summary>
    Touch,
    Wheel,
    Key,
    Type,
    /// <summary>Text that an input method has not finished yet.</summary>
    Compose,
    /// <summary>Saves what the player sees as a picture file.</summary>
    Picture,
    Resize,
}

/// <summary>What a test does next, on one line of its output.</summary>
/// <param name="Text">What is sought, typed or pressed, or the file of the picture.</param>
/// <param name="X">Pixels from the left, steps of the wheel or a width.</param>
/// <param name="Y">The same upwards from the bottom.</param>
sealed record DriverRequest(DriverAct Act, string Text = "", float X = 0, float Y = 0, TouchPhase Phase = TouchPhase.Moved, KeyMods Mods = KeyMods.None);
