using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>A page over the whole screen with entries "[name]address" to choose from. Lines that end with ']' are headings.</summary>
static class PickList
{
    const int EntryWidth = 310, EntryHeight = 60, Pitch = 320;

    static readonly Vector4 _heading = new(.6f, .15f, .15f, 1);

    /// <summary>What lies behind the name.</summary>
    public static string AddressOf(string entry) => entry[(entry.LastIndexOf(']') + 1)..];

    /// <summary>Covers the screen; <see cref="ImGui.End"/> has to follow.</summary>
    public static void Begin(string title)
    {
        ImGui.SetNextWindowPos(Vector2.Zero);
        ImGui.SetNextWindowSize(new Vector2(Screen.Width, Screen.Height));
        ImGui.Begin(title,
            ImGuiWindowFlags.NoMove | ImGuiWindowFlags.NoResize | ImGuiWindowFlags.NoCollapse | ImGuiWindowFlags.NoSavedSettings);
    }

    /// <returns>The entry that was pressed.</returns>
    public static string? Draw(string[] lines)
    {
        var chosen = default(string);
        var (columns, column) = (Math.Max(1, Screen.Width / Pitch), 0);
        ImGui.BeginChild("entries");
        for (var i = 0; i < lines.Length; i++)
        {
            ImGui.PushID(i);
            if (lines[i].EndsWith(']'))
            {
                ImGui.PushStyleColor(ImGuiCol.Button, _heading);
                ImGui.Button(lines[i], new Vector2(-1, EntryHeight / 2f));
                ImGui.PopStyleColor();
                column = 0;
            }
            else
            {
                if (column > 0)
                    ImGui.SameLine();
                if (ImGui.Button(lines[i].Replace("]", "]\n"), new Vector2(EntryWidth, EntryHeight)))
                    chosen = lines[i];
                column = (column + 1) % columns;
            }
            ImGui.PopID();
        }
        ImGui.EndChild();
        return chosen;
    }
}
