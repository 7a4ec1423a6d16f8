namespace Mirevo.Client.Debug;

/// <summary>Offers the scripted modes that "lua_url.txt" lists, and remembers which one was chosen. Nothing runs scripts.</summary>
public class UILuaModeTest : UIAttach
{
    public const string resKey = "UI/Templates/Debug/UILuaModeTest";

    const string ListFile = "lua_url.txt";

    public DropDown Modes;
    public InputField Url;

    readonly List<string> _luaUrlList = [];

    /// <summary>Empty for the usual mode.</summary>
    public static string CurrentLuaUrl { get; private set; } = "";

    public string InputText => Url.Text;

    public static UIAttach? OpenUI(Node? parent) => Create(resKey, useBundle: true, parent);

    public override void OnTemplateWake()
    {
        _luaUrlList.Clear();
        _luaUrlList.Add("");
        _luaUrlList.AddRange(Utility.SearchPersistentLines(ListFile).TakeWhile(static line => line != ""));
        Modes.Options = _luaUrlList.ConvertAll(
            static url =>
                new DropDownOption { Text = url == "" ? Localization.GetText("Debug_UsualMode") : url[(url.LastIndexOf('/') + 1)..] });
        Modes.ShowValue();
        Modes.OnChanged.Add(Choose);
    }

    public override void OnTemplateDestroy() => CurrentLuaUrl = "";

    void Choose(int index)
    {
        CurrentLuaUrl = _luaUrlList[index];
        Url.Text = "";
    }
}
