using System.Text.Json.Serialization;

namespace Mirevo.Desktop;

[JsonConverter(typeof(JsonStringEnumConverter<DriverAct>))]
enum DriverAct
{
    /// <summary>Finds visible controls by name, path or text; all of them if empty.</summary>
    Look,
    /// <summary>Finds texts that are hard to read.</summary>
    CheckTexts,
    /// <summary>Presses or releases the left mouse button at a position.</summary>
    Touch,
    /// <summary>Both in successive frames: longer ones would be a long press on a slow machine.</summary>
    Click,
    Wheel,
    Key,
    Type,
    /// <summary>Unfinished text of an input method.</summary>
    Compose,
    /// <summary>Saves a screenshot.</summary>
    Picture,
    Resize,
}

/// <summary>A command from a test.</summary>
/// <param name="Text">What to find, type or press, or the path of the screenshot.</param>
/// <param name="X">Pixels from the left, wheel steps or a width.</param>
/// <param name="Y">The same from the bottom.</param>
sealed record DriverRequest(DriverAct Act, string Text = "", float X = 0, float Y = 0, TouchPhase Phase = TouchPhase.Moved,
    KeyMods Mods = KeyMods.None);
