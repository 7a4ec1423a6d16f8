namespace Mirevo.Client.Config;

/// <summary>Interface pictures and colour that match a board. Only some editions have them.</summary>
[Authored]
public class ChessboardThemeCfg
{
    public string uiBackground = "", uiVein = "", uiEffect = "", hallVein = "", uiTransition = "";
    public Color color = Color.Black;
}
