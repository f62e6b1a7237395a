/*
 * Builds a scrolling board of sound buttons from the .ogg files found on disk, so a new file gets
 * its key without a change here. AddShelf turns a folder into a heading and a grid, and the caller
 * decides how its clips are played. Tunes share one looping source, so a new tune replaces the
 * last; effects go through the sound manager.
 */
namespace Kroxy.Content;

/// <summary>Every piece of music and every sound effect, by folder, a button each.</summary>
static class GallerySounds
{
    static readonly Hue[] Hues = [Hue.Green, Hue.Blue, Hue.Orange, Hue.Red, Hue.Yellow];

    public static void Build(SceneObject page)
    {
        var music = page.Add("Music").Add(new AudioSource { Loop = true, Output = Sounds.Music });
        var list = page.AddScrollList("Board").Fill(0, 0, 0, 10).Items;

        var tunes = AddShelf(list, "music", Hue.White, clip => Play(music, clip));
        AddKey(tunes, "silence", Hue.Grey, music.Stop);

        // The file system promises no order, so the names are sorted. That also fixes the colours,
        // which repeat after five folders: the sixth is green again.
        string[] folders = [.. Directory.GetDirectories(ContentFiles.PathOf("audio/sfx")).Select(Path.GetFileName).Order()!];
        for (int i = 0; i < folders.Length; i++)
            AddShelf(list, $"sfx/{folders[i]}", Hues[i % Hues.Length], KroxySfxManager.PlayOnceSfx);
    }

    static SceneObject AddShelf(SceneObject list, string folder, Hue hue, Action<AudioClip> play)
    {
        list.Add("Heading").Sized(590, 52).AddSection(Path.GetFileName(folder), 12);
        var shelf = list.AddGrid(folder, columns: 3);
        foreach (string file in Directory.GetFiles(ContentFiles.PathOf($"audio/{folder}"), "*.ogg").Order())
        {
            // The declared type matters: it turns the path, such as sfx/park/roar, into a clip.
            // Being declared inside the loop, it gives each key its own clip to capture.
            AudioClip clip = $"{folder}/{Path.GetFileNameWithoutExtension(file)}";
            AddKey(shelf, clip.Name, hue, () => play(clip));
        }
        return shelf;
    }

    static void AddKey(SceneObject shelf, string name, Hue hue, Action play)
    {
        var key = shelf.AddButton(name, hue, Words.Plain(name.Replace('_', ' '))).Sized(192, 92);
        key.Label.Fill(24, 12, 24, 26).Style = Styles.On(hue, 22);
        key._Pressed.Clear();   // its click would cover the sound it is there for
        key._Pressed.Add(play);
    }

    static void Play(AudioSource player, AudioClip tune)
    {
        player.Clip = tune;
        player.Play();
    }
}
