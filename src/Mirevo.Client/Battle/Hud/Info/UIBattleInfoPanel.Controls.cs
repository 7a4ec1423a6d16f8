namespace Mirevo.Client.Battle;

/// <summary>What the template has. Each of the panel's helpers looks after some of it.</summary>
public partial class UIBattleInfoPanel
{
    public Text Text_RoundCount, Text_StageTime, Text_Stage;

    /// <summary>How long the match has been running.</summary>
    public Text Text_GameTime;

    /// <summary>Around the time: building, or fighting.</summary>
    public UIImageSwitch ImageSwitch_TimeDown;

    /// <summary>Beats once for each of the last seconds.</summary>
    [Optional] public Animator? Fx_TimeDown;

    /// <summary>Who fights whom on the board that is shown.</summary>
    public ScrollRoleText Text_PlayerName, Text_MatchPlayerName;
    public RectNode PlayerHead, MatchPlayerHead;

    /// <summary>The own fight is over. Says what the player waits for.</summary>
    public Node Rect_WaitBattleOver;
    public Text Text_Wait;

    /// <summary>In the news of a match: becomes, against, and stars.</summary>
    public Sprite Sprite_Barrage_Dir, Sprite_Barrage_DuiZhan, Sprite_Barrage_Star, Sprite_Barrage_StarWhite;

    /// <summary>In the first matches the player says when the fight may begin.</summary>
    public Button Button_FormationEnd;

    /// <summary>Points at the button when the board is full and nothing happens.</summary>
    public Node FormationGuid;

    /// <summary>The level with its experience, which the player can buy.</summary>
    public Text Text_Exp, Text_BtnPlayerLevel, Text_ReadBook, Text_ReadCost, Text_AddExp;
    public UIImageProgressTween ImageProgress_Exp;
    public UIGuideTipConfig GuideButton_ReadChessBook;
    public UIButtonCD ButtonCD_ReadBook;

    /// <summary>The same above the button that buys experience, and without one.</summary>
    public Node LevelPoint, Trans_SpModeExpPoint;
    public Text Text_SpPlayerLevel, Text_SpExp;
    public UIImageProgressTween ImageProgress_SpExp;

    public Text Text_Money, Text_ChessmanCount;

    /// <summary>Answers when gold is spent.</summary>
    [Optional] public Animator? FX_Money;

    /// <summary>What is explained as long as it is held, and where.</summary>
    public Node Button_Gold, Button_Level, GoldTipPoint, LevelTipPoint;

    /// <summary>Pieces on the board, and how many there may be. What it says is only true between fights.</summary>
    public Node ChessmanCountPoint;

    /// <summary>Fewer pieces than the level allows, as many, or more.</summary>
    public UIImageSwitch ImageSwitch_ChessmanCountTip;

    /// <summary>Says what the number of pieces means, as long as that is held.</summary>
    public Node ChessCountTipWindow;

    /// <summary>How many pieces there are. In matches for money it stands on the table.</summary>
    public Node ChessmanCountControlPoint;

    public Button Button_Store;

    /// <summary>Closed and open.</summary>
    public UIImageSwitch ImageSwitch_Store;

    /// <summary>The cards stay for the next round.</summary>
    public UIImageSwitch ImageSwitch_Lock;

    /// <summary>Glows if the shop has what completes a piece with more stars.</summary>
    [Optional] public Node? Fx_StoreStarup;

    /// <summary>In a melee: its sign, and the rule as long as that is held.</summary>
    public Button Button_MeleeRuleAction;
    public Image MeleeButtonImage;
    public UIMeleeRuleWindow MeleeRuleWindow;

    /// <summary>In matches for money: what is played for. A click lists what each place would win now.</summary>
    public UIScrollNumbersTips SNtips;
    public Button Button_Pot;

    /// <summary>Where the list appears.</summary>
    public RectNode Rect_RankGoldPoint;

    /// <summary>The computer plays for the player, until it is told to stop.</summary>
    public Button Button_OpenTrust, Button_CancelTrust;
    public UIImageSwitch ImageSwitch_OpenTrust;

    /// <summary>The computer arranges the pieces, or the items.</summary>
    public Button Button_AutoPosition, Button_AutoEquip;
    public UIButtonCD BtnCD_AutoPosition, BtnCD_AutoEquip;

    /// <summary>Leaves the match when the player is out.</summary>
    public Button Button_OverStage;

    /// <summary>Back to the own board.</summary>
    public Button Button_BackHost;
    public Button Button_Set, Button_Record, Button_BaiKe;

    /// <summary>What belongs to the game and not to the match.</summary>
    public Node Rect_SetPanel;

    /// <summary>Only in pairs.</summary>
    public UIGiveUpTips GiveUpTip;

    public Button Button_Chat, Button_Friend, Button_WatchInvite;

    /// <summary>On the friends' button. Empty: nothing is counted in a match.</summary>
    public Text Text_FriendNum;

    /// <summary>There is something new in the chat.</summary>
    public Node RedPoint;

    /// <summary>What leads to other people; the chat alone.</summary>
    public Node Rect_ChatArrPoint, Rect_ChatPoint;

    /// <summary>Where voice chat has its buttons.</summary>
    public Node Rect_NVoiceBtns;

    /// <summary>Picture of the community whose room it is.</summary>
    public UINetImage PlatformLogo;

    /// <summary>Only there for who watches.</summary>
    public Node Rect_WatchButtons;

    /// <summary>There is somebody who watches the match.</summary>
    public Node Rect_WatchPoint;
    public Text Text_WatchCount;

    /// <summary>What floats above the pieces.</summary>
    public RectNode ChessmanContent;

    /// <summary>Where pieces are sold if the player wants that on the right.</summary>
    public Node Rect_RightSellPoint;
}
