using System.Text.Json;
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
    /// <summary>Nobody asks for this: a line that isn't a command.</summary>
    Wrong,
}

/// <summary>A command from a test.</summary>
/// <param name="Text">What to find, type or press, or the path of the screenshot.</param>
/// <param name="X">Pixels from the left, wheel steps or a width.</param>
/// <param name="Y">The same from the bottom.</param>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
sealed record DriverRequest(DriverAct Act, string Text = "", float X = 0, float Y = 0,
    [property: JsonConverter(typeof(JsonStringEnumConverter<TouchPhase>))] TouchPhase Phase = TouchPhase.Moved,
    [property: JsonConverter(typeof(JsonStringEnumConverter<KeyMods>))] KeyMods Mods = KeyMods.None)
{
    public const string Usage = """
        One command a line, with one answer a line. Places are pixels from the lower left corner, as in the answers.
          {"Act":"Look","Text":"Mall"}                      finds what can be seen by its name, path or text; without one, every text
          {"Act":"Click","X":600,"Y":300}
          {"Act":"Touch","X":600,"Y":300,"Phase":"Began"}   holds it there; "Moved" and "Ended" follow
          {"Act":"Wheel","Y":-3}                            scrolls where the last touch was
          {"Act":"Type","Text":"Pim"}                       writes into the chosen text field
          {"Act":"Compose","Text":"ni"}                     the same, as unfinished text of an input method
          {"Act":"Key","Text":"A","Mods":"Control, Shift"}  such as Escape, Enter, Left, F5 or Digit1
          {"Act":"Picture","Text":"screen.png"}
          {"Act":"CheckTexts"}                              finds texts that are cut off or lie over each other
          {"Act":"Resize","X":1920,"Y":1080}
        The game ends with the input.
        """;

    public static DriverRequest Read(string line)
    {
        try
        {
            var request = JsonSerializer.Deserialize<DriverRequest>(line);
            if (request != null && (request.Act != DriverAct.Key || Enum.TryParse<KeyCode>(request.Text, out _)))
                return request;
        }
        catch (JsonException) { }
        return new DriverRequest(DriverAct.Wrong, line);
    }
}
