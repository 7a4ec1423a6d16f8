namespace Mirevo.Client.App;

/// <summary>Kinds of notices that the web has.</summary>
public enum NOTICESCREENINGSHOWTYPE
{
    LOGINBEFORE = 0,
    LOGINAFTER = 1,

    /// <summary>Pictures that pop up.</summary>
    FACENOTICE = 2,
    MARQUEE = 3,
}
