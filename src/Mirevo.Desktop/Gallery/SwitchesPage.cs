/*
 * Shows switches, toggles and a dropdown of races, and writes each change of a switch or toggle
 * into one text. Fill attaches the callbacks before it sets the first states. The dropdown has no
 * update of its own here: ShowRaces builds all its entries again for each choice or new length.
 */
namespace Mirevo.Desktop;

sealed class SwitchesPage : GalleryPage
{
    static readonly string[] _races = ["All races", "Dragons", "Wolves", "A race with a name that hardly fits", "التنين", "Spirits",
        "Sailors", "Giants", "Cooks", "Moths", "Smiths"];

    /// <summary>
    /// Index of the chosen race. It lives outside the entries because these are replaced on each
    /// rebuild.
    /// </summary>
    uint _race;

    protected override void Fill()
    {
        // Each pass has its own name variable, so every callback reports the name of its own
        // switch.
        foreach (var name in (string[])["Music", "Sounds", "Quality"])
            Link.Get(name)!.Get<SwitchButton>()!.StateChangeCallback = state => Tell($"{name}: {state}");
        Link.Get("Music")!.Get<SwitchButton>()!.CurState = 1;
        foreach (var name in (string[])["ReasonName", "ReasonChat", "ReasonArabic"])
            Link.Get(name)!.Get<CustomToggle>()!.onCallback = isOn => Tell($"{name}: {isOn}");
        Link.Get<Toggle>("ReasonName").IsOn = true;
        Link.Get<Toggle>("ReasonLocked").Interactable = false;
        ShowRaces(_races.Length);

        Step("Next picture", () => Link.Get("Quality")!.Get<SwitchButton>()!.Switch(isCallback: true));
        Step("Three races", () => ShowRaces(3));
        Step("No race", () => ShowRaces(0));
        Step("All races", () => ShowRaces(_races.Length));
    }

    void Tell(string text) => Link.Get<Text>("Told").Content = text;

    /// <summary>
    /// Entry 0 has its own icon. The others use 1 to 8 as the last digit: index 1 ends in 202,
    /// index 7 in 208 and index 8 in 201.
    /// </summary>
    void ShowRaces(int count) =>
        Link.Get("Races")!.Get<UISelectionDropdown>()!.InitUI([.. _races.Take(count).Select((name, i) => new SelectionData
        {
            tab = (uint)i,
            comment = name,
            color = Palette.Of("paper"),
            iconName = i == 0 ? "glyph_team" : $"junei_zhiyezhongzu_20{i % 8 + 1}",
            isChoose = i == _race,
            chooseIcon = "ui_haoyou_xuanzhong_01",
            dropdownClick = chosen =>
            {
                // Stored before the rebuild, because the new entries compare their index with it
                // to set isChoose. The captured count keeps the list at its present length.
                _race = chosen;
                ShowRaces(count);
            },
        })]);
}
