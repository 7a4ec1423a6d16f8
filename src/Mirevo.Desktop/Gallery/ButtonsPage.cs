namespace Mirevo.Desktop;

sealed class ButtonsPage : GalleryPage
{
    const float SecondsOfList = 2;

    static readonly string[] _ports = ["Harbour", "Lighthouse", "A bay behind the seven hills", "الميناء", "Old pier", "Salt docks", "Reef"];

    protected override void Fill()
    {
        Hold(true);
        Lock(true);
        Write("FieldFocus", "Marlow");
        Write("FieldLong", "Odette of the northern wind");
        Write("FieldArabic", "أمير البحر");
        Field("FieldFocus").Focus();
        var harbours = Link.Get("Ports")!.Get<DropDown>()!;
        harbours.Options = [.. _ports.Select(static port => new DropDownOption { Text = port })];
        harbours.ShowValue();
        Link.Get("Share")!.Get<Slider>()!.Value = .6f;

        Step("Let go", () => Hold(false));
        Step("Unlock", () => Lock(false));
        Step("Open the list", () =>
        {
            harbours.Show();
            harbours.CallLater(harbours.Hide, SecondsOfList); // nothing else can be pressed while the list is open
        });
        Step("Third harbour", () => harbours.Value = 2);
    }

    InputField Field(string id) => Link.Get(id)!.Get<InputField>()!;

    void Write(string id, string text) => Field(id).Text = text;

    /// <summary>Simulates a long press.</summary>
    void Hold(bool isHeld)
    {
        var finger = new PointerEvent();
        foreach (var button in Buttons("Pressed", "PressedIcon"))
            foreach (var component in button.Node.Components)
                if (isHeld)
                    (component as IPointerDown)?.OnPointerDown(finger);
                else
                    (component as IPointerUp)?.OnPointerUp(finger);
    }

    void Lock(bool isLocked)
    {
        foreach (var button in Buttons("Locked", "LockedIcon"))
            button.Interactable = !isLocked;
    }

    IEnumerable<Button> Buttons(params string[] groups) => groups.SelectMany(name => Link.Get(name)!.GetAllBelow<Button>());
}
