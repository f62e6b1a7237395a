namespace Kroxy.Content;

/// <summary>The pictures of the screens where people dig.</summary>
static class DigPictures
{
    public static void Mine(SceneObject sheet) => Miner(sheet, "earth", "idle");

    public static void Drill(SceneObject sheet)
    {
        Underground(sheet, "ice", ["sdh hsg", "hgs sch", "sch dss", "dss sth", "sth   s", "hsdgshs"]);
        for (int i = 0; i < 4; i++) sheet.Glue("mine;rope", 363, 380 + 100 * i);
        sheet.Glue("buildings;drill", 375, 428, 0.48f);
        sheet.Glue("mine;drill", 375, 915).Add(new Bob { Reach = new(0, 5), Period = 0.4f });
    }

    public static void Race(SceneObject sheet)
    {
        Island(sheet, "tropic");
        foreach (var (index, color) in Shared.Colors._Flags.Index())
            sheet.Glue("island;flag", 250 + 90 * index, 640 + index % 2 * 130, 1.2f).Get<SpriteRenderer>()!.Tinted(color);
    }

    public static void LonelyIsland(SceneObject sheet)
    {
        Island(sheet, "jade");
        sheet.Glue("island;statue", 300, 670, 1.6f);
        sheet.Glue("island;well", 460, 760, 1.3f);
    }

    static void Miner(SceneObject sheet, string theme, string clip)
    {
        Underground(sheet, theme, ["s shdsg", "h sgssh", "s    cs", "dsh  sd", "sgs  th", "hsdshss"]);
        for (int i = 0; i < 3; i++) sheet.Glue("mine;ladder", 125, 420 + 100 * i);
        sheet.Glue("mine;crate_open", 590, 425);
        sheet.Glue("mine;rock1_0", 375, 872, 0.85f);
        sheet.Figure("mine;miner_side", "miner", clip, 475, 920, -0.55f);
    }

    /// <summary>The plan has a letter a cell: sand, hard, dust, coin, gem, treasure, or a blank for a tunnel.</summary>
    static void Underground(SceneObject sheet, string theme, string[] plan)
    {
        sheet.Glue($"mine;{theme}_background");
        sheet.Glue($"mine;{theme}_sky");
        for (int row = 0; row < 10; row++)
            for (int column = -1; column <= 7; column++)
            {
                char cell = row < plan.Length && column is >= 0 and < 7 ? plan[row][column] : 's';
                if (cell == ' ') continue;
                string kind = cell switch
                {
                    'h' => "hard",
                    'd' => "dust",
                    'c' => "coin",
                    'g' => "gem",
                    't' => "treasure",
                    _ => $"sand_{1 + (row + column + 3) % 3}",
                };
                sheet.Glue($"mine;{theme}_wall_4", 25 + 100 * column, 420 + 100 * row, 2.02f);
                sheet.Glue($"mine;{theme}_{kind}", 25 + 100 * column, 420 + 100 * row);
            }
        sheet.Tile($"mine;{theme}_surface", 0, 370, 4, 1, 200);
    }

    static void Island(SceneObject sheet, string skin)
    {
        const int Columns = 6, Rows = 7;
        sheet.Tile("island;water", 0, 0, 3, 6, 256);
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                string shore = (row == 0 ? "n" : row == Rows - 1 ? "s" : "")
                    + (column == 0 ? "w" : column == Columns - 1 ? "e" : "");
                sheet.Glue($"island;{skin}_grass_{(shore == "" ? "full" : shore)}", 87 + 96 * column, 300 + 96 * row, 1.515f);
            }
        sheet.Glue("island;palm", 200, 470, 1.7f).Add<Sway>();
        sheet.Glue("island;hut", 520, 490, 1.7f);
        sheet.Glue("island;bush", 360, 440, 1.1f);
        sheet.Glue("island;rock", 180, 760, 1.1f);
        sheet.Glue("island;cross", 370, 880, 1.3f).Add<Pulse>();
        sheet.Glue("island;palm", 560, 890, 1.5f).Add<Sway>();
        sheet.Glue("island;crab", 210, 900).Add(new Bob { Reach = new(14, 0) });
        sheet.Glue("island;boat", 520, 1060, 1.3f).Add(new Sway { Degrees = 5 });
    }
}
