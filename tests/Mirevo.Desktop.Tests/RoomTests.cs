using System.Text.RegularExpressions;

namespace Mirevo.Desktop.Tests;

/// <summary>The client's rooms stand above each other. A file never names a type of a higher one.</summary>
public partial class RoomTests
{
    static readonly Dictionary<string, int> _levels = new()
    {
        ["Framework"] = 0,
        ["Assets"] = 1, ["Config"] = 1, ["Net"] = 1, ["NativeBinding"] = 1, ["Render"] = 1,
        ["UI"] = 2,
        ["App"] = 3,
        ["Economy"] = 4, ["Social"] = 4,
        ["Battle"] = 5,
        ["Lobby"] = 6,
        ["Debug"] = 7,
    };

    [Fact]
    public void LowerRoomsDontNameTypesOfHigherOnes()
    {
        var files = Directory.GetFiles(Path.Combine(Repository.Root, "src/Mirevo.Client"), "*.cs", SearchOption.AllDirectories)
            .Select(path => new Source(path)).Where(source => _levels.ContainsKey(source.Room)).ToArray();
        var levelOf = new Dictionary<string, int>();
        foreach (var file in files)
            foreach (var type in file.Types)
                levelOf[type] = Math.Min(_levels[file.Room], levelOf.GetValueOrDefault(type, int.MaxValue));

        // A class in several files uses in each what the others declare.
        var membersOf = files.SelectMany(file => file.Types.SelectMany(type => file.Members.Select(member => (type, member))))
            .ToLookup(pair => pair.type, pair => pair.member);
        var found = files
            .Select(file => (file.Path, Higher: file.Names.Where(name => levelOf.GetValueOrDefault(name) > _levels[file.Room])
                .Except(file.Types.SelectMany(type => membersOf[type]))))
            .Where(file => file.Higher.Any())
            .Select(file => $"{file.Path}: {string.Join(' ', file.Higher.Order(StringComparer.Ordinal))}")
            .Order(StringComparer.Ordinal).ToArray();
        Assert.True(found.Length == 0, $"""
            These files name types of a higher room:
            {string.Join('\n', found)}
            Move the code into the feature that it belongs to, or let the lower room raise a Signal that the feature follows. docs/house.md lists the rooms.
            """);
    }

    /// <summary>Managers keep and tell; windows follow them. Two have nothing else to do than to open some, one after the other.</summary>
    [Fact]
    public void ManagersOpenNoWindows()
    {
        string[] openers = ["PopupManager", "TipsManager"];
        var windows = ClientCode.Floors.SelectMany(static floor => floor.GetTypes())
            .Where(type => type.IsAssignableTo(typeof(IUIMenu)) && type.Namespace != typeof(IUIMenu).Namespace)
            .Select(type => type.Name).ToHashSet();
        var found = Directory.GetFiles(Path.Combine(Repository.Root, "src/Mirevo.Client"), "*.cs", SearchOption.AllDirectories)
            .Where(path => ManagerFile().Match(Path.GetFileName(path)) is { Success: true } name && !openers.Contains(name.Groups[1].Value))
            .Select(path => new Source(path))
            .SelectMany(
                source => OpenedWindow().Matches(source.Code).Where(use => windows.Contains(use.Groups[1].Value))
                    .Select(use => $"{source.Path}: {use.Value}"))
            .Distinct().Order(StringComparer.Ordinal).ToArray();
        Assert.True(found.Length == 0, $"""
            These managers open, close or use windows:
            {string.Join('\n', found)}
            Let the manager raise a Signal. The window follows it, or a singleton beside the window opens it, as BagWindows does.
            """);
    }

    [GeneratedRegex(@"^(\w+(?:Mgr|Manager))(?:\.\w+)?\.cs$")]
    private static partial Regex ManagerFile();

    [GeneratedRegex(@"\b(UI\w+)\.(?:Instance|IsVisable|(?:Show|Open|Opne|Close|Hide|Create|Destroy)\w*)\b")]
    private static partial Regex OpenedWindow();

    /// <summary>A file of the client, without its comments and texts.</summary>
    sealed partial class Source
    {
        public Source(string path)
        {
            Path = System.IO.Path.GetRelativePath(System.IO.Path.Combine(Repository.Root, "src/Mirevo.Client"), path).Replace('\\', '/');
            Room = Path.Split('/')[0];
            Code = CommentOrText().Replace(File.ReadAllText(path), " ");
            Types = [.. TypeDeclaration().Matches(Code).Select(match => match.Groups[1].Value)];
            Members =
            [
                .. MemberDeclaration().Matches(Code).Where(match => !Keyword().IsMatch(match.Groups[1].Value))
                    .Select(match => match.Groups[2].Value),
                .. MemberList().Matches(Code).SelectMany(match => match.Groups[1].Captures).Select(capture => capture.Value),
            ];
            Names = [.. Name().Matches(Code).Select(match => match.Value).Except(Members).Except(Types)];
        }

        public string Path { get; }

        public string Room { get; }

        public string Code { get; }

        public string[] Types { get; }

        /// <summary>What is declared here, in and outside of methods.</summary>
        public string[] Members { get; }

        /// <summary>All that may be types of other files: neither behind a dot, nor declared or set here.</summary>
        public string[] Names { get; }

        [GeneratedRegex("""//[^\n]*|/\*.*?\*/|"{3}.*?"{3}|(?<!\$)@"(?:[^"]|"")*"|(?<!\$)"(?:\\.|[^"\\\n])*"|'(?:\\.|[^'\\])+'""",
            RegexOptions.Singleline)]
        private static partial Regex CommentOrText();

        [GeneratedRegex("""^(?:\[[^\n]*\]\s*)*(?:(?:public|internal|sealed|abstract|static|partial|readonly|ref|unsafe) )*(?:class|struct|interface|enum|record(?: struct| class)?|delegate [^\n(]+?) (\w+)""", RegexOptions.Multiline)]
        private static partial Regex TypeDeclaration();

        [GeneratedRegex("""([\w>\]?]+) (\w+)(?= ?[=;,){(]| =>)""")]
        private static partial Regex MemberDeclaration();

        /// <summary>The second and later names of "float Width, Height;".</summary>
        [GeneratedRegex("""^ +(?:\w+ )*[\w<>?[\]]+ \w+(?:, (\w+))+;""", RegexOptions.Multiline)]
        private static partial Regex MemberList();

        [GeneratedRegex("^(?:new|return|is|as|case|not|or|and|in|out|ref|where|throw|await|else|when|public|private|protected|internal|static|override|readonly|params|this)$")]
        private static partial Regex Keyword();

        [GeneratedRegex("""(?<![\w.])[A-Za-z_]\w*\b(?! (?:=|\+=) )""")]
        private static partial Regex Name();
    }
}
