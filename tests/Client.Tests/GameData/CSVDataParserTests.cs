/*
 * Checks the lookups that the parser builds over the game's tables: commanders, guild house items,
 * council recipes, drills and building levels. Most tests hand small tables to a TestPlayer as
 * text and ask its Parser; player values such as country or castle level are set before the lookup
 * that depends on them. The test of server modes instead writes real files and builds a Game on
 * them, because it is about where a table comes from.
 */
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class CSVDataParserTests
{
    [Fact]
    public void Commanders_are_found_by_their_own_id_or_by_their_row()
    {
        // The player owns commander 700, whose row in the table is 39.
        var player = new TestPlayer("""
            Commander
            CMD_ID CMD_GRADE
            0 1
            39 8
            """) { Commanders = { [700] = 39 } };

        // In "Commander" the key is the player's own id: 700 leads to row 39 and grade 8, as a
        // number or as text.
        Assert.Equal(8, player.Parser.GetCSVIntData("Commander", "CMD_GRADE", 700));
        Assert.Equal(8, player.Parser.GetCSVIntData("Commander", "CMD_GRADE", "700"));
        // "0700" isn't read as 700, and 39 is no id of an owned commander; both fall back to row 0
        // with grade 1.
        Assert.Equal(1, player.Parser.GetCSVIntData("Commander", "CMD_GRADE", "0700"));
        Assert.Equal(1, player.Parser.GetCSVIntData("Commander", "CMD_GRADE", 39));
        // "Commander2" reads the same table by row, so 39 is found directly.
        Assert.Equal(8, player.Parser.GetCSVIntData("Commander2", "CMD_GRADE", 39));
        // A commander without a row counts as locked.
        Assert.True(player.Parser.IsLock_Commander(40));
    }

    [Fact]
    public void What_the_guild_house_makes_is_known_by_material_and_in_order()
    {
        var player = new TestPlayer("""
            Item
            ITEM_ID ITEM_TYPE ITEM_GRADE ITEM_REQ_UP_LV ITEM_MNF_REQ_MINELV ITEM_MNF_REQ_MATRL ITEM_MNF_VIEW ITEM_MYTH_GRADE ITEM_UNIQUE_USER2
            1 10 20 50 1 90 1 0 0
            2 10 40 50 2 91 1 1 7
            3 10 40 10 1 92 1 0 7
            4 30 50 10 1 93 1 0 0
            5 30 50 10 1 93 1 0 0
            6 10 50 10 0 94 1 0 0
            7 10 50 10 1 95 0 0 0
            """);
        var parser = player.Parser;

        // Item 6 is left out with a minimum level of 0 and item 7 because it isn't to be viewed,
        // though 7 still adds its material 95 to the list of materials.
        Assert.Equal([3, 2, 1], parser.ListMakeGainItem);
        // Items 4 and 5 are both made of material 93, and the first row wins. The way back from
        // item to material gives 0 if the item isn't of the type asked for.
        Assert.Equal(4, parser.GetGainItemID(ItemType.ITEMTYPE_Vehicle, 93));
        Assert.Equal(93, parser.GetList_MaterialItem(ItemType.ITEMTYPE_Vehicle, 4));
        Assert.Equal(0, parser.GetList_MaterialItem(ItemType.ITEMTYPE_Vehicle, 1));
        Assert.Contains(95, parser.ListMakeMaterialItem);
        Assert.Equal([2, 3], parser.GetPrivateItemList(7)!);
        Assert.Equal([2], parser.GetList_MythGrade(ItemType.ITEMTYPE_Weapon, 1)!);
    }

    [Fact]
    public void Recipes_are_open_to_the_countries_of_their_commanders()
    {
        // Both recipes name commander 14 in GA_RESOL_MET6, but only recipe 2 really asks for him.
        // In recipe 1 the last seat goes by grade, so GA_RESOL_MET4 with its 8 counts instead.
        var player = new TestPlayer(
            """
            GAResolution
            GA_RESOL_ID GA_RESOL_NAME GA_RESOL_MET1 GA_RESOL_MET2 GA_RESOL_MET3 GA_RESOL_MET4 GA_RESOL_MET5 GA_RESOL_MET4_T GA_RESOL_MET6
            1 10 11 12 13 8 500 2 14
            2 20 11 12 13 0 500 1 14
            """,
            """
            Commander
            CMD_ID CMD_NATION
            10 1
            11 4
            12 7
            13 2
            20 2
            """);
        player.Values[ENUMLIST._FIN_PC_COUNTRY] = 2;
        var parser = player.Parser;

        Assert.Equal([new(20, 2), new(10, 1)], parser.GetKeyList_GaResolution(KeyOption._00));
        // What counts is the country of the commander that a recipe yields: 20 is from the
        // player's country 2. Commander 13 is from there too, but as a mere material he doesn't
        // open recipe 1.
        Assert.Equal([new(20, 2)], parser.GetKeyList_GaResolution(KeyOption._01));
        Assert.Equal([20], parser.GetContainsValueList_GaResolution(14));

        Assert.Equal([new Seat(0, 8), new Seat(14, 0)], ((long[])[1, 2]).Select(recipe => Seat.OfCouncil(parser.GetGaResolution(recipe), Seat.Count)));

        // Commander 99 is named nowhere and fits recipe 1 only by his grade, which isGrade
        // reports.
        Assert.True(parser.IsGaResolution_Mat(parser.GetGaResolution(1), 99, cmdGrade: 8, out var isGrade));
        Assert.True(isGrade);
        // The 0 in recipe 2 means that no grade is asked for, so it must not match a commander of
        // grade 0.
        Assert.False(parser.IsGaResolution_Mat(parser.GetGaResolution(2), 99, cmdGrade: 0, out _));

        // On a SPEED server the player's country no longer limits the list, and both recipes are
        // in it.
        GlobalConfig.Instance.ServerMode = ServerMode.SPEED;
        Assert.Equal(2, parser.GetKeyList_GaResolution(KeyOption._01).Count);
    }

    [Fact]
    public void Somebody_is_asked_for_by_the_drills_that_name_him()
    {
        var parser = new TestPlayer(
            """
            MosSpecialAbility
            Mos_SPAbility_ID Mos_SPAbility_Material_CMD_1 Mos_SPAbility_Material_CMD_2 Mos_SPAbility_Material_CMD_3 Mos_SPAbility_Material_CMD_4
            1 10 11 12 13
            2 10 11 12 14
            3 20 11 15 16
            """).Parser;
        // Commander 11 is in three drills, two of which yield or begin with 10, yet 10 is listed
        // once.
        Assert.Equal([10, 20], parser.GetContainsValueList_MosSpecial(11));
        Assert.Equal((true, false), (parser.IsContains_MosSpecialMaterial(14), parser.IsContains_MosSpecialMaterial(17)));
    }

    [Fact]
    public void Building_levels_that_matter_are_those_still_ahead()
    {
        // Quests name a building type and a level, and castle rows with a message add their own
        // level. A row with "-" adds none, nor does quest 4, which is of another sort.
        var player = new TestPlayer(
            """
            Quest
            QUSET_ID QUEST_COM_SORT1 QUEST_COM_TYPE1 QUEST_COM_VALUE1
            1 1001 1 5
            2 1001 1 2
            3 1001 4 1
            4 7 1 9
            """,
            """
            BldCastle
            BLD_CAST_ID BLD_CAST_MESSAGE_1
            2 Message2
            3 Message3
            4 -
            """);
        player.Values[ENUMLIST._FIN_PC_BLD_LV] = 3;

        player.Parser.Init_BuildingMaxLevelUpDic();

        // The castle is at level 3. Level 2 is behind and dropped, 3 itself stays because of its
        // message, and 5 comes from quest 1.
        Assert.Equal([3, 5], player.Parser.buildingMaxLevelUpDic[GlobalVar.MainBuildingID]);
        Assert.Equal([1], player.Parser.buildingMaxLevelUpDic[GlobalVar.CallUPBuildingID]);
    }

    [Fact]
    public void Each_server_mode_plays_by_its_own_tables()
    {
        var folder = Directory.CreateTempSubdirectory("larkon-");
        try
        {
            var tables = folder.CreateSubdirectory(TableFiles.Folder);
            File.WriteAllText(Path.Combine(tables.FullName, "Sun.txt"), "SUN_TYPE\tSUN_TBTL_LEN\n1\t10\n");
            File.WriteAllText(Path.Combine(tables.FullName, "MsgSystem.txt"), "MSGS_ID\tMSGS_NUM\nSYS_A\t1\n");
            File.WriteAllText(Path.Combine(tables.FullName, "MsgSystem.shop.txt"), "MSGS_ID\tMSGS_NUM\nSYS_B\t1\nSYS_C\t2\n");
            // The new Game makes its assets the source of the parser's tables, so the files have
            // to be written before.
            _ = new Game(assets: new Assets(folder.FullName));
            var parser = CSVDataParser.Instance;
            // These texts take the place of files for one mode; COMBAT_JP below uses them as well
            // and reads 20.
            parser.DicTextDataList[ServerMode.COMBAT] = new Dictionary<string, string> { ["Sun"] = "SUN_TYPE\tSUN_TBTL_LEN\n1\t20\n" };
            Assert.Equal(10, parser.GetCSVIntData("Sun", "SUN_TBTL_LEN", 1));

            GlobalConfig.Instance.ServerMode = ServerMode.COMBAT_JP;
            parser.ResetCSVData();
            Assert.Equal(20, parser.GetCSVIntData("Sun", "SUN_TBTL_LEN", 1));

            GlobalConfig.Instance.ServerMode = ServerMode.SPEED;
            // The parser must be reset after a change of mode to read its tables anew. SPEED has
            // no Sun of its own here, so the file's 10 is back.
            parser.ResetCSVData();
            Assert.Equal(10, parser.GetCSVIntData("Sun", "SUN_TBTL_LEN", 1));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public void Effects_know_their_columns()
    {
        var parser = new TestPlayer().Parser;
        Assert.Equal(ENUMLIST._CAE_CTPASS, parser.GetEnumAEFiled(AE_Field.CAE_CTPASS));
        Assert.Equal(ENUMLIST._CAE_PPASS, parser.GetEnumAEFiled(AE_Field.CAE_PPASS));
    }
}
