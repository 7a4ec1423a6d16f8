/*
 * Puts a task of the pass on a picture by cutting its description around the target number, so
 * that the number gets a text of its own. Fill does all the work; the classes derived from it add
 * only the path of their template.
 */
using System.Text.RegularExpressions;

namespace Mirevo.Client.Lobby;

/// <summary>A finished task of the pass, with its number in large.</summary>
public abstract class PassTaskPicture : PictureOf<BPTaskData>
{
    public Text Title, Txt1, TxtValue, Txt2;

    /// <summary>Template of the stars. A difficult task has several.</summary>
    public Node star;

    protected override void Fill(BPTaskData task)
    {
        Title.Content = task.Title;
        var number = $"{task.TargetProg}";
        // Only the first match counts. With a target of 10, "Win 10 games" becomes "Win", "10" and
        // "games"; a description without the number goes whole into Txt1.
        var place = Regex.Match(task.Des, $@"(?<!\d){number}(?!\d)"); // a 3 isn't part of 13
        (Txt1.Content, TxtValue.Content, Txt2.Content) = place.Success
            ? (task.Des[..place.Index].Trim(), number, task.Des[(place.Index + number.Length)..].Trim())
            : (task.Des, "", "");
        // The template is itself the first star: level 3 adds two copies, level 1 none.
        for (var i = 1; i < task.BaseData.QuestLevel; i++)
            star.Copy(star.Parent!);
    }
}

[ResourceConfig("UI/Templates/Hall/Share/UISharePassTaskGeneral")]
public class UISharePassTaskGeneral : PassTaskPicture;

[ResourceConfig("UI/Templates/Hall/Share/UISharePassTaskGetGold")]
public class UISharePassTaskGetGold : PassTaskPicture;

[ResourceConfig("UI/Templates/Hall/Share/UISharePassTaskChessLvUp")]
public class UISharePassTaskChessLvUp : PassTaskPicture;

[ResourceConfig("UI/Templates/Hall/Share/UISharePassTaskChessBuy")]
public class UISharePassTaskChessBuy : PassTaskPicture;

[ResourceConfig("UI/Templates/Hall/Share/UISharePassTaskWeapon")]
public class UISharePassTaskWeapon : PassTaskPicture;
