namespace Mirevo.Client.Config;

/// <summary>Pictures and colour that the interface takes from a board. They are kept for the editions that have them.</summary>
[Authored]
public class ChessboardThemeCfg
{
    public string uiBackground = "", uiVein = "", uiEffect = "", hallVein = "", uiTransition = "";
    public Color color = Color.Black;
}
