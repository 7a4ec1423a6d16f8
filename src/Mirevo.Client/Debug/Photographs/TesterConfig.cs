/*
 * Holds the selection that the other testers read through Get: four sets of entries and a bit mask
 * of the places to photograph. DrawMenu loads the stored selection when it is first drawn, then
 * draws a list of buttons for each set and one for the places, and saves everything as soon as one
 * of them reports a change. The table _lists ties each set to its storage key, its title and its
 * available entries, so loading, saving and drawing all go through it.
 */
using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>What is to be photographed, and where.</summary>
public class TesterConfig : Tester
{
    const string SourcesKey = "SELECT_CAPTURE_SRC", LightKey = "CHECK_CHESS_LIGHT";
    const char Separator = '|';
    /// <summary>
    /// Sets the bits 0 to 6; the places use 0 to 5.
    /// </summary>
    const int AllSources = 127;

    /// <summary>
    /// Indexed by the value of ScreenCapturesSrc, so the order must match that enum and each value
    /// below Count needs a name.
    /// </summary>
    public static readonly string[] AllCaptureSrcNames = ["Lobby", "Mall", "Awards", "Hero book", "Boards", "Shop of the match"];

    static readonly Vector4 _chosen = new(.75f, .2f, .2f, 1);

    /// <summary>Keys of boards; what follows a comma belongs to the name of the picture only.</summary>
    public readonly SortedSet<string> SelectChessSkins = new(StringComparer.Ordinal);

    /// <summary>Models of avatars.</summary>
    public readonly SortedSet<string> SelectPlayerSkins = new(StringComparer.Ordinal);

    /// <summary>Ids of heroes.</summary>
    public readonly SortedSet<string> SelectChessmans = new(StringComparer.Ordinal);

    /// <summary>Ids of heroes whose skins are photographed.</summary>
    public readonly SortedSet<string> SelectChessmanSkins = new(StringComparer.Ordinal);

    /// <summary>
    /// Either 0 or 1, as the menu flips it by subtracting from 1.
    /// </summary>
    public int CheckChessLight;

    /// <summary>
    /// All is a function so that the game's tables are read only when a list is first drawn, not
    /// when the tester is created.
    /// </summary>
    readonly (string Key, string Title, SortedSet<string> Chosen, Func<TesterConfig, List<string>> All)[] _lists;

    /// <summary>
    /// Filled at first use and kept from then on; later changes to the tables don't show.
    /// </summary>
    List<string>? _allChessSkins, _allPlayerSkins, _allChessmans, _allChessmanSkins;
    /// <summary>
    /// Stays 0 until LoadConfig has run, so until then CheckCapturesSrc answers false for each
    /// place.
    /// </summary>
    int _selectCapturesSrcs;
    bool _loaded;

    /// <summary>
    /// Assigned here because field initializers can't refer to the sets of the same instance.
    /// </summary>
    public TesterConfig() => _lists =
    [
        ("SELECT_CHESS_SKINS", "Boards", SelectChessSkins, static self => self.AllChessSkins),
        ("SELECT_PLAYER_SKINS", "Avatars", SelectPlayerSkins, static self => self.AllPlayerSkins),
        ("SELECT_CHESSMAN", "Heroes", SelectChessmans, static self => self.AllChessmans),
        ("SELECT_CHESSMAN_SKINS", "Skins of heroes", SelectChessmanSkins, static self => self.AllChessmanSkins),
    ];

    public override string MenuName => "What to photograph";

    public List<string> AllChessSkins => _allChessSkins ??= ModelsOf(ITEMTYPE.Scene);

    public List<string> AllPlayerSkins => _allPlayerSkins ??= ModelsOf(ITEMTYPE.ChessPlayerModel);

    /// <summary>
    /// Only heroes with one of these two states are offered, by their ids as text.
    /// </summary>
    public List<string> AllChessmans => _allChessmans ??= [.. CfgDataMgr.Instance.GetChessData
        .Where(static row => (CHESSSTATUS)row.Value.RetreatEnvironment is CHESSSTATUS.Refresh or CHESSSTATUS.RetreatEnvironment)
        .Select(static row => $"{row.Key}")];

    public List<string> AllChessmanSkins => _allChessmanSkins ??=
        AllChessmans.FindAll(static hero => ChessSkinManager.Instance.GetChessSkinByChessId(uint.Parse(hero)).Count > 0);

    /// <summary>
    /// The shift binds tighter than the mask: BattleScene is 4, so bit 16 is tested.
    /// </summary>
    public bool CheckCapturesSrc(ScreenCapturesSrc s) => (_selectCapturesSrcs & 1 << (int)s) != 0;

    /// <summary>
    /// Adds the stored entries to those already chosen rather than replacing them. Without a stored
    /// number for the places, all are chosen.
    /// </summary>
    public void LoadConfig()
    {
        _loaded = true;
        foreach (var (key, _, chosen, _) in _lists)
            chosen.UnionWith(Prefs.GetText(key).Split(Separator, StringSplitOptions.RemoveEmptyEntries));
        _selectCapturesSrcs = Prefs.GetInt(SourcesKey, AllSources);
        CheckChessLight = Prefs.GetInt(LightKey);
    }

    /// <summary>
    /// Entries are joined with '|', which LoadConfig splits at, so no entry may contain that
    /// character.
    /// </summary>
    public void SaveConfig()
    {
        foreach (var (key, _, chosen, _) in _lists)
            Prefs.SetText(key, string.Join(Separator, chosen));
        Prefs.SetInt(LightKey, CheckChessLight);
        Prefs.SetInt(SourcesKey, _selectCapturesSrcs);
    }

    public override void DrawMenu()
    {
        if (!_loaded)
            LoadConfig();
        var isChanged = false;
        // A closed header skips its list, and with it the reading of its table. The |= still draws
        // later lists after one has changed.
        foreach (var (_, title, chosen, all) in _lists)
            if (ImGui.CollapsingHeader(title))
                isChanged |= DrawList(title, chosen, all(this));
        if (ImGui.CollapsingHeader("Where"))
            isChanged |= DrawSources();
        if (isChanged)
            SaveConfig();
    }

    static List<string> ModelsOf(ITEMTYPE type) =>
        [.. (CfgDataMgr.Instance.GetItemBaseDatasByType(type) ?? []).Select(static row => row.Model).Distinct()];

    bool DrawList(string title, SortedSet<string> chosen, List<string> all)
    {
        var isChanged = false;
        // The lists share captions such as "All" and "None", which ImGui tells apart by the pushed
        // id. It must be popped on every way out.
        ImGui.PushID(title);
        if (ImGui.Button("All"))
        {
            chosen.UnionWith(all);
            isChanged = true;
        }
        ImGui.SameLine();
        if (ImGui.Button("None"))
        {
            chosen.Clear();
            isChanged = true;
        }
        // Compares references, so the switch for the light appears in the list of boards alone.
        if (chosen == SelectChessSkins)
        {
            ImGui.SameLine();
            if (Toggle("Light", CheckChessLight == 1))
            {
                CheckChessLight = 1 - CheckChessLight;
                isChanged = true;
            }
        }
        // Runs through the available entries, not the chosen ones, so the set can be changed
        // inside the loop.
        foreach (var entry in all)
        {
            if (!Toggle(entry, chosen.Contains(entry)))
                continue;
            // Remove returns false if the entry wasn't chosen, and then it is added: one press
            // flips it either way.
            if (!chosen.Remove(entry))
                chosen.Add(entry);
            isChanged = true;
        }
        ImGui.PopID();
        return isChanged;
    }

    bool DrawSources()
    {
        // Comparing with the former mask means that pressing "None" when nothing is chosen doesn't
        // cause a save.
        var before = _selectCapturesSrcs;
        ImGui.PushID(SourcesKey); // there are boards among the lists, too
        if (ImGui.Button("All"))
            _selectCapturesSrcs = AllSources;
        ImGui.SameLine();
        if (ImGui.Button("None"))
            _selectCapturesSrcs = 0;
        // A press flips one bit: 127 with Awards (bit 4) switched off becomes 123.
        for (var i = 0; i < (int)ScreenCapturesSrc.Count; i++)
            if (Toggle(AllCaptureSrcNames[i], CheckCapturesSrc((ScreenCapturesSrc)i)))
                _selectCapturesSrcs ^= 1 << i;
        ImGui.PopID();
        return _selectCapturesSrcs != before;
    }

    static bool Toggle(string caption, bool isOn)
    {
        if (isOn)
            ImGui.PushStyleColor(ImGuiCol.Button, _chosen);
        var isPressed = ImGui.Button(caption);
        // Pops under the same condition as the push, so ImGui's stack of colours stays balanced.
        if (isOn)
            ImGui.PopStyleColor();
        return isPressed;
    }
}
