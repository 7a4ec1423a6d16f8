namespace Mirevo.Client.Debug;

/// <summary>Shows a figure with any of its movements, and lets it run or jump about.</summary>
public class RoleModelShowDebugPanel : DebugPanel
{
    const string Figures = "Role/Templates/";

    FigureWalk? _figure;

    /// <param name="id">h001, or h001_c2 for two stars.</param>
    /// <returns>Null if there is none.</returns>
    public static Node? CreatHero(string id) => ResourceManagerExt.LoadAndInstantiate($"{Figures}{id.Split('_')[0]}:{id}");

    protected override void Init()
    {
        AddButton("Debug_Figure", "h001", Show);
        AddMovement("born");
        AddMovement("death");
        AddButton("Debug_Run", "7", text => Walk(FigureWalk.AnimType.Run, text));
        AddButton("Debug_Jump", "7", text => Walk(FigureWalk.AnimType.Jump, text));
        AddButton("Debug_Landing", "0.8", text => Figure().LandingRatio = DebugValues.Decimal(text));
        AddButton("Debug_RunSpeed", "1", text => Figure().RoleAnimator.SetFloat("run_speed", DebugValues.Decimal(text)));
        foreach (var movement in (string[])["attack01", "attack02", "vertigo", "skill01", "victory"])
            AddMovement(movement);
    }

    protected override void HookDestroy() => _figure?.Node.Destroy();

    void AddMovement(string name) => AddButton("Debug_Movement", name, text => Figure().Play(text));

    FigureWalk Figure() => _figure != null ? _figure : throw new DebugFault(Localization.GetText("Debug_NoFigure"));

    void Show(string id)
    {
        var figure = CreatHero(id) ?? throw new DebugFault(Localization.GetText("Debug_NoHero", id));
        _figure?.Node.Destroy();
        _figure = figure.Add<FigureWalk>();
    }

    void Walk(FigureWalk.AnimType way, string speed)
    {
        var figure = Figure();
        figure.Speed = DebugValues.Decimal(speed);
        figure.Way = figure.Way == way ? FigureWalk.AnimType.None : way;
    }
}
