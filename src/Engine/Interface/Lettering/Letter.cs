namespace Kroxy.Engine;

/// <summary>A character or an icon of a text. Widths are fractions of the text's size.</summary>
struct Letter
{
    const string NeverFirst = "、。，．！？：；）」』】〉》・ー…〜ぁぃぅぇぉっゃゅょァィゥェォッャュョ々!?:;,.)%”’»—–";
    const string NeverLast = "（「『【〈《(“‘«";

    /// <summary>A space at which no line ends.</summary>
    public const int FirmSpace = '\u00a0';

    public int Character;
    public Glyph? Glyph;
    public Sprite? Icon;
    public Color? Color;
    public float Advance;

    /// <summary>Added to the way from the letter before, unless a line begins here.</summary>
    public float Kerning;

    /// <summary>The letter's place in the written text, marks counted.</summary>
    public int Index;

    /// <summary>The letter's left end on the base line.</summary>
    public Vector2 Position;

    public readonly bool IsSpace => Character is ' ' or '\u3000' or '\u200b' or '\n';

    /// <summary>Japanese and Chinese have no spaces and break between any two characters; Korean has them.</summary>
    readonly bool BreaksFreely => Character is >= 0x2e80 and <= 0x30ff or >= 0x3400 and <= 0x9fff or >= 0xff00 and <= 0xffef;

    /// <summary>A run of these is one word, such as the name of a dinosaur.</summary>
    readonly bool IsKatakana => Character is >= 'ァ' and <= 'ヺ' or 'ー';

    readonly bool IsHiragana => Character is >= 'ぁ' and <= 'ゖ';
    readonly bool IsParticle => "はがをにでとのもへ".Contains((char)Character);
    readonly bool IsKanji => Character is >= '一' and <= '鿿' or '々';

    /// <summary>
    /// Whether a reader would pause before this letter: after a space or a stop, or in Japanese where a word's endings
    /// are over. The polite "o" and "go" belong to what follows them.
    /// </summary>
    public readonly bool BeginsPhraseAfter(in Letter before) => before.IsSpace
        || before.Character is '、' or '。' or '，' or '！' or '？' or '：' or 'を'
        || before is { IsHiragana: true, Character: not ('お' or 'ご') } && !IsHiragana;

    /// <summary>
    /// Whether a word goes on here, as far as that can be told without spaces. In Japanese, kanji in a row are one word, and
    /// hiragana its ending up to a particle; after the stem of a verb there may come another verb, as in 掘り出す. Chinese has
    /// few endings, and words such as 看看.
    /// </summary>
    public readonly bool GoesOnWith(in Letter before) => Font.Language switch
    {
        "ja" when IsKanji => before.IsKanji || "りけきちみびおご0123456789".Contains((char)before.Character),
        "ja" when IsHiragana => char.IsLetterOrDigit((char)before.Character) && (IsParticle || !before.IsParticle),
        "zh-CN" => Character == before.Character || "了的们吧吗呢啦呀".Contains((char)Character),
        _ => false,
    };

    /// <summary>Whether a line may begin with this letter after that one.</summary>
    public readonly bool MayBreakAfter(in Letter before) =>
        !IsSpace && !NeverFirst.Contains((char)Character) && !NeverLast.Contains((char)before.Character)
        && !(IsKatakana && before.IsKatakana)
        && (before.IsSpace || before.Character == '-' && Character > '9' || BreaksFreely || before.BreaksFreely);
}
